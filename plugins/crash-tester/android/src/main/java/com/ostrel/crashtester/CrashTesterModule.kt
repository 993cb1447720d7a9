package com.ostrel.crashtester

import android.os.Handler
import android.os.Looper
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Ends the app, for testers who want to see whether a crash is reported. */
class CrashTesterModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("CrashTester")

    Function("nativeCrash") { message: String ->
      // Thrown here, it would only reach the script as an error.
      Handler(Looper.getMainLooper()).post { throw RuntimeException(message) }
      Unit
    }
  }
}

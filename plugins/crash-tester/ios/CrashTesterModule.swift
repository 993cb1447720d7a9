import ExpoModulesCore

/// Ends the app, for testers who want to see whether a crash is reported.
public class CrashTesterModule: Module {
  public func definition() -> ModuleDefinition {
    Name("CrashTester")

    Function("nativeCrash") { (message: String) -> Void in
      fatalError(message)
    }
  }
}

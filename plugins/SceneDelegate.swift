internal import Expo
internal import ExpoQuickActions
import UIKit

@objc(SceneDelegate)
class SceneDelegate: ExpoAppSceneDelegate {
  override func scene(
    _ scene: UIScene,
    willConnectTo session: UISceneSession,
    options connectionOptions: UIScene.ConnectionOptions
  ) {
    // expo-quick-actions 6.0.2 looks for the action that starts the app among the launch options, where scenes don't
    // put it. This class can go when that package reads the scene's own.
    if let action = connectionOptions.shortcutItem {
      _ = ExpoQuickActionsAppDelegate().application(
        UIApplication.shared,
        didFinishLaunchingWithOptions: [.shortcutItem: action]
      )
    }
    super.scene(scene, willConnectTo: session, options: connectionOptions)
  }
}

import ExpoModulesCore
import IQKeyboardManager

public class KeyboardManagerModule: Module {
  public func definition() -> ModuleDefinition {
    Name("KeyboardManager")

    Function("start") { (doneText: String) in
      DispatchQueue.main.async {
        let manager = IQKeyboardManager.shared()
        manager.isEnabled = true
        manager.keyboardDistanceFromTextField = 10
        manager.isEnableAutoToolbar = true
        manager.toolbarDoneBarButtonItemText = doneText
        manager.previousNextDisplayMode = .alwaysShow
        manager.shouldToolbarUsesTextFieldTintColor = false
        manager.shouldShowToolbarPlaceholder = true
        manager.overrideKeyboardAppearance = false
        manager.shouldResignOnTouchOutside = true
        manager.resignFirstResponder()
      }
    }

    Function("setPaused") { (isPaused: Bool) in
      DispatchQueue.main.async {
        IQKeyboardManager.shared().isEnabled = !isPaused
      }
    }
  }
}

import ExpoModulesCore
import UIKit

/// React Native reports the grey word behind the cursor as typed, and has no option against it
/// (react-native 0.88.2, #52453). Corrections and the suggestions above the keyboard stay.
public class TypedTextSubscriber: ExpoAppDelegateSubscriber {
  public func application(
    _ application: UIApplication,
    didFinishLaunchingWithOptions launchOptions: [UIApplication.LaunchOptionsKey: Any]? = nil
  ) -> Bool {
    for name in [UITextField.textDidBeginEditingNotification, UITextView.textDidBeginEditingNotification] {
      NotificationCenter.default.addObserver(self, selector: #selector(fieldDidOpen), name: name, object: nil)
    }
    return true
  }

  @objc private func fieldDidOpen(_ notification: Notification) {
    guard #available(iOS 17.0, *) else { return }
    if let field = notification.object as? UITextView, field.inlinePredictionType != .no {
      field.inlinePredictionType = .no
      field.reloadInputViews()
    } else if let field = notification.object as? UITextField, field.inlinePredictionType != .no {
      field.inlinePredictionType = .no
      field.reloadInputViews()
    }
  }
}

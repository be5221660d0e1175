import ExpoModulesCore
import WebKit

public final class WebDataModule: Module {
  public func definition() -> ModuleDefinition {
    Name("WebData")

    AsyncFunction("clear") { (promise: Promise) in
      // Android keeps the cookies of requests and of pages together.
      HTTPCookieStorage.shared.removeCookies(since: .distantPast)
      let types = WKWebsiteDataStore.allWebsiteDataTypes()
      WKWebsiteDataStore.default().removeData(ofTypes: types, modifiedSince: .distantPast) {
        promise.resolve()
      }
    }
    .runOnQueue(.main)
  }
}

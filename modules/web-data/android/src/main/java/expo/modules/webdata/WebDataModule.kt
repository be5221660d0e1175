package expo.modules.webdata

import android.webkit.CookieManager
import android.webkit.WebStorage
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class WebDataModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("WebData")

    AsyncFunction("clear") {
      WebStorage.getInstance().deleteAllData()
      CookieManager.getInstance().run {
        removeAllCookies(null)
        flush()
      }
    }.runOnQueue(Queues.MAIN)
  }
}

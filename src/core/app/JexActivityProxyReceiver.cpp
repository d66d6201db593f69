#include "core/app/JexActivityProxyReceiver.h"

#include "engine/device/Application.h"
#include "engine/object/GameObject.h"

static constexpr const char* hiddenWindow = "20";  // the window is hidden: purges caches, but shows no warning

void JexActivityProxyReceiver::Created() {
  Application::OnTrimMemory().Add(this, &JexActivityProxyReceiver::OnTrimMemoryAndroid);
}
void JexActivityProxyReceiver::OnTrimMemoryAndroid(const std::string& level) {
  gameObject->SendMessage("ReceivedLowMemoryWarning", std::string(level == hiddenWindow ? "PurgeOnly" : ""));
}

#include "core/app/JexActivityProxyReceiver.h"

#include "engine/device/Application.h"
#include "engine/object/GameObject.h"

static constexpr const char* hiddenWindow = "20";  // a good moment to let go of caches, but no reason for a notice

void JexActivityProxyReceiver::Created() {
  Application::OnTrimMemory().Add(this, &JexActivityProxyReceiver::OnTrimMemoryAndroid);
}
void JexActivityProxyReceiver::OnTrimMemoryAndroid(const std::string& level) {
  gameObject->SendMessage("ReceivedLowMemoryWarning", std::string(level == hiddenWindow ? "PurgeOnly" : ""));
}

#pragma once
#include <string>

#include "core/events/DeepLink.h"
#include "engine/object/Component.h"

// Turns the addresses that reach the client into targets, which `ApplicationEventManager::onDeepLink` announces.
// Developers type "deeplink ADDRESS".
class DeepLinkReceiver final : public Component {
 public:
  static void HandleDeepLinkActivation(const std::string& url);
  // Where the address leads that the client was started with. Once in a run: restarts don't go there again.
  static DeepLinkPtr TakeLaunchDeepLink();

 private:
  void Created() override;
  static DeepLinkPtr FindDeepLink(const std::string& url, bool isLaunch);
};

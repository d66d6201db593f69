#pragma once
#include <string>

#include "core/events/DeepLink.h"
#include "engine/object/Component.h"
#include "engine/object/ProcessWide.h"

// Turns the addresses that reach the client into targets, which `ApplicationEventManager::onDeepLink` announces to the
// main menu. Until there is one they wait. Developers type "deeplink ADDRESS".
class DeepLinkReceiver final : public Component {
 public:
  static void HandleDeepLinkActivation(const std::string& url);
  // For the next main menu: it opens once the home screen stands.
  static void KeepForMenu(const DeepLinkPtr& link) { *waiting = link; }
  // What waits, or where the address leads that the client was started with. Restarts don't go there again.
  static DeepLinkPtr TakeWaitingDeepLink();

 private:
  static inline ProcessWide<DeepLinkPtr> waiting;

  void Created() override;
  static DeepLinkPtr FindDeepLink(const std::string& url, bool isLaunch);
};

#pragma once
#include <string>

#include "core/events/DeepLink.h"
#include "engine/object/Component.h"
#include "engine/object/ProcessWide.h"

// An address that has come before the menu. Where it leads may depend on the player and on what is open to them, so it
// is found out when the menu goes there.
struct AddressDeepLink : DeepLink {
  AddressDeepLink(std::string url, bool isLaunch) : url(std::move(url)), isLaunch(isLaunch) {}
  const std::string url;
  const bool isLaunch;  // the client was started with it
};

// Turns the addresses that reach the client into targets, which `ApplicationEventManager::onDeepLink` announces to the
// main menu. Until there is one they wait. Developers type "deeplink ADDRESS".
class DeepLinkReceiver final : public Component {
 public:
  static void HandleDeepLinkActivation(const std::string& url);
  // For the next main menu: it opens once the home screen stands.
  static void KeepForMenu(const DeepLinkPtr& link) { *waiting = link; }
  // What waits, or the address that the client was started with. Restarts don't go there again.
  static DeepLinkPtr TakeWaitingDeepLink();
  static DeepLinkPtr Resolve(const AddressDeepLink& address);

 private:
  static inline ProcessWide<DeepLinkPtr> waiting;

  void Created() override;
};

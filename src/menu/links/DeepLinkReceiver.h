#pragma once
#include <string>

#include "core/events/DeepLink.h"
#include "engine/object/Component.h"
#include "engine/object/ProcessWide.h"

// An address that arrived before the main menu existed. It is resolved only when the menu opens it, because the target
// may depend on the player.
struct AddressDeepLink : DeepLink {
  AddressDeepLink(std::string url, bool isLaunch) : url(std::move(url)), isLaunch(isLaunch) {}
  const std::string url;
  const bool isLaunch;  // the client was started with it
};

// Passes received addresses as links to the main menu, through `ApplicationEventManager::onDeepLink`. Addresses wait
// until there is a main menu. Console command for tests: "deeplink ADDRESS".
class DeepLinkReceiver final : public Component {
 public:
  static void HandleDeepLinkActivation(const std::string& url);
  // The next main menu opens the link once the home screen is loaded.
  static void KeepForMenu(const DeepLinkPtr& link) { *waiting = link; }
  // Returns the waiting link, or else the address that the client was started with. Each only once.
  static DeepLinkPtr TakeWaitingDeepLink();
  static DeepLinkPtr Resolve(const AddressDeepLink& address);

 private:
  static inline ProcessWide<DeepLinkPtr> waiting;

  void Created() override;
};

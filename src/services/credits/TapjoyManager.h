#pragma once
#include <string>

#include "engine/object/GameObject.h"
#include "engine/object/ProcessWide.h"

// Manages the client of the offer wall, which connects once per run and is given the id of each player who signs in.
class TapjoyManager final : public Component {
 public:
  static TapjoyManager& Instance();
  static bool IsInitialized() { return *instance && (*instance)->initialized; }

  void NotifyConfigLoaded();
  void CreateSession();        // postponed until the client is connected
  void OpenTapjoyOfferwall();  // if no content is loaded, only requests it

 private:
  void ListenToClient();
  void RequestContent();
  void OnContentShown();
  void OnContentDismissed();

  std::string placementName;
  bool initialized = false, deferSession = false, hasPlacement = false, isRequestingContent = false;

  static inline ProcessWide<Weak<TapjoyManager>> instance;
};

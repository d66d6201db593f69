#pragma once
#include <string>

#include "engine/object/GameObject.h"
#include "engine/object/ProcessWide.h"

// Looks after the client of the offer wall. It is connected once in a run, and bound to each player who signs in.
class TapjoyManager final : public Component {
 public:
  static TapjoyManager& Instance();
  static bool IsInitialized() { return *instance && (*instance)->initialized; }

  void NotifyConfigLoaded();
  void CreateSession();        // Before the connection it is put off until then.
  void OpenTapjoyOfferwall();  // Without content it only asks for some.

 private:
  void ListenToClient();
  void RequestContent();
  void OnContentShown();
  void OnContentDismissed();

  std::string placementName;
  bool initialized = false, deferSession = false, hasPlacement = false, isRequestingContent = false;

  static inline ProcessWide<Weak<TapjoyManager>> instance;
};

#pragma once
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"

// The tabs of a club's home, at the left of every page. The template of a page begins with `<clubPage>`.
class CCHomeMenuPanel final : public BasePanel {
 public:
  enum class Tab { Home, Goals, Events, Leaderboards, Members, Chat, Tools };

  void Init(bool isInClub);       // true: also shows the tabs for members
  void SetActiveButton(Tab tab);  // doesn't raise onTab
  Event<void(Tab)> onTab;         // only for changes by the player

 private:
  PartList<Toggle> tabButtons{this, "tabButtons"};  // in the order of `Tab`
};

Ref<CCHomeMenuPanel> CreateCCHomeMenuPanel();

#pragma once
#include <array>

#include "core/terms/SwingDeviceType.h"
#include "engine/ui/controls/Button.h"
#include "menu/header/HeaderPanelBase.h"

// The small header: the way back and the title of a screen.
class HeaderPanelSubMenus final : public HeaderPanelBase {
 public:
  void Fill(const NavHandle& handle, PlayerDataFlags shown) override;
  void RemoveWidgets();  // they stay with their screens
  void EnableButtons(bool enable, bool excludeBackButton);

  Routine InAnimation(bool isLeftOnly) override;
  Routine OutAnimation(bool isLeftOnly) override;

  Part<Button> backButton{this, "backButton"};

 private:
  void SetHeaderButton(const NavHandle& handle);
  std::array<GameObject*, 2> Targets() const { return {leftTarget, rightTarget}; }
  void SetWidgets(const NavHandle& handle);
  void ShowPlayerData(bool isShown);
  bool HasDeviceChanged() const;

  Part<Label> headerLabel{this, "headerLabel"};
  Part<Label> subHeaderLabel{this, "subHeaderLabel"};
  Part<GameObject> buttonCell{this, "buttonCell"};  // of one more button, which the screen chooses
  Part<GameObject> leftTarget{this, "leftTarget"};  // for what a screen places into it
  Part<GameObject> rightTarget{this, "rightTarget"};
  std::string headerButtonPrefab;
  bool playerDataShowing = true;
  bool isAllOut = false;  // its right half, too, which must come back with the next title
  SwingDeviceType swingDeviceType = SwingDeviceType::None;  // when it was filled
};

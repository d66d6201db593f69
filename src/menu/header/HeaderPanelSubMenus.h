#pragma once
#include <array>

#include "core/terms/SwingDeviceType.h"
#include "engine/ui/controls/Button.h"
#include "menu/header/HeaderPanelBase.h"

// The small header, with the title and back button of a screen.
class HeaderPanelSubMenus final : public HeaderPanelBase {
 public:
  void Fill(const NavHandle& handle, PlayerDataFlags shown) override;
  void RemoveWidgets();  // detaches them: the screens still own them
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
  Part<GameObject> buttonCell{this, "buttonCell"};  // for an extra button chosen by the screen
  Part<GameObject> leftTarget{this, "leftTarget"};  // slots for widgets of the screen
  Part<GameObject> rightTarget{this, "rightTarget"};
  std::string headerButtonPrefab;
  bool playerDataShowing = true;
  bool isAllOut = false;  // the right half is hidden too, and must return with the next title
  SwingDeviceType swingDeviceType = SwingDeviceType::None;  // at the last InAnimation()
};

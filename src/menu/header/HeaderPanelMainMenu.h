/*
 * Declares the big header, which extends the common player data with profile, buffs, goals and
 * apparel button. Both goals entries exist side by side; GoalsConfig selects the one that
 * ShowGoals() may show and GoalsReference() returns.
 */
#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/draw/UiStyles.h"
#include "engine/ui/controls/ProgressBar.h"
#include "events/coins/WeeklyRewardsHeaderEntry.h"
#include "menu/header/HeaderPanelBase.h"
#include "tutorial/tours/FTERewardsHeaderEntry.h"

class BuffRotationEntry;

// The big header, of the home screen.
class HeaderPanelMainMenu final : public HeaderPanelBase {
 public:
  // Defined in the .cpp file, where BuffRotationEntry is a complete type; here it is only
  // declared.
  HeaderPanelMainMenu();

  void OnPlayerUpdate(const Player& player) override;
  void Fill(const NavHandle& handle, PlayerDataFlags shown) override;
  // Refreshes the goals without a whole Fill(). It needs the handle because weeklyRewards can turn
  // them off.
  void ShowGoals(const NavHandle& handle);
  void UpdateGoalsHint() { fteRewardsEntry->RefreshGoalsHint(); }
  // A count of 0 hides the blip.
  void SetProfileBlip(int count);

  Part<GameObject> profileReference{this, "profileReference"};  // target of the tutorial's pointer
  GameObject* GoalsReference() const;

 private:
  void Created() override;
  void OnBuffsChanged();
  void UpdatePlayerProfilePic(const Player& player);

  Part<GameObject> profileCell{this, "profileCell"};
  Part<GameObject> nameAndTierCell{this, "nameAndTierCell"};
  Part<BuffRotationEntry> buffEntry{this, "buffEntry"};
  Part<WeeklyRewardsHeaderEntry> weeklyRewardsEntry{this, "weeklyRewardsEntry"};
  Part<FTERewardsHeaderEntry> fteRewardsEntry{this, "fteRewardsEntry"};  // replaces the weekly rewards for new players
  Part<GameObject> nationsFlagCell{this, "nationsFlagCell"};
  Part<GameObject> apparelButton{this, "apparelButton"};
  Part<GameObject> profileBlipSection{this, "profileBlipSection"};
  Part<Label> profileBlipCount{this, "profileBlipCount"};
  Part<GUIStreamedTexture> profileImage{this, "profileImage"};
  Part<Label> playerName{this, "playerName"};
  Part<ProgressBar> levelSlider{this, "levelSlider"};

  // Whether the last Fill() allowed buffs: the Buffs flag was set and no swing device was in use.
  // Kept because OnBuffsChanged() receives no handle.
  bool showsBuffs = false;
  std::string displayURL;  // URL of the picture that is shown or loading
};

/*
 * Declares what the big and the small header have in common: the cells and labels for the player's
 * data, the pass timer and the two animations. Fill() decides which cells are visible, and
 * OnPlayerUpdate() sets their texts. Both are virtual, so a header can add its own parts around
 * the base version.
 */
#pragma once
#include <optional>

#include "engine/data/DateTime.h"
#include "engine/ui/Label.h"
#include "engine/ui/motion/PlayTween.h"
#include "menu/header/NavHandle.h"
#include "ui/BasePanel.h"
#include "ui/widgets/TimerLabel.h"

class PhigolfBatteryRoot;
struct Player;

// The player data that both headers show.
class HeaderPanelBase : public BasePanel {
 public:
  virtual void OnPlayerUpdate(const Player& player);
  // The flags in shown can be fewer than handle.profileData, because HeaderPanel reduces them for
  // swing devices. Overrides must take visibility from shown.
  virtual void Fill(const NavHandle& handle, PlayerDataFlags shown);
  void ShowPassTimer(const std::optional<DateTime>& newPassTime);
  // Lasts until the next Fill(), which sets the cell from its flags again.
  void EnableCountryClubInfo(bool enable) { timerAndPassesCell->SetActive(enable); }

  Part<PlayTween> playTween{this, "playTween"};
  virtual Routine InAnimation(bool isLeftOnly);
  virtual Routine OutAnimation(bool isLeftOnly);

 protected:
  static constexpr int fullIn = 10, fullOut = -10, leftIn = 30, leftOut = -30, rightIn = 40, rightOut = -40;

 private:
  Part<GameObject> softCurrencyCell{this, "softCurrencyCell"};
  Part<GameObject> hardCurrencyCell{this, "hardCurrencyCell"};
  // Needs a Collider, which OnPlayerUpdate() switches.
  Part<GameObject> timerAndPassesCell{this, "timerAndPassesCell"};
  Part<GameObject> levelCell{this, "levelCell"};
  Part<GameObject> tierCell{this, "tierCell"};
  Part<GameObject> plusMembership{this, "plusMembership"};
  Part<GameObject> premierMembership{this, "premierMembership"};
  Part<GameObject> phiZuzu{this, "phiZuzu"};  // the marks of the two swing devices
  Part<GameObject> skyTrak{this, "skyTrak"};
  // Null unless the last Fill() found a Phigolf device.
  Ref<PhigolfBatteryRoot> battery;  // of the sensor in use
  Part<Label> coins{this, "coins"};
  Part<Label> credits{this, "credits"};
  Part<Label> level{this, "level"};
  Part<Label> tier{this, "tier"};
  Part<Label> passes{this, "passes"};  // the number, or the invitation to join a club
  Part<TimerLabel> ccRegenTimer{this, "ccRegenTimer"};
};

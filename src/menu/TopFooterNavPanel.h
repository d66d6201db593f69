/*
 * Declares the view of the footer: its buttons, labels, notification dots and show and hide
 * animations. It holds no game state; the owner passes in counts and flags and compares clicked
 * objects with the public button parts.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

class ClickListener;

class TopFooterNavPanel final : public BasePanel {
 public:
  // Safe to repeat: each call sets the visibility again from the current device and build.
  void InitButtons();  // shows the buttons that suit the device
  // A count of 0 selects the plain friends label in white; a higher count shows the number in red.
  void SetFriendsLabel(int invites);
  void ToggleCountryClubNotification(bool on) { countryClubNotification->SetActive(on); }
  void ToggleFriendNotification(bool on) { friendNotification->SetActive(on); }
  void ToggleDailyBonusNotification(bool on) { dailyBonusNotification->SetActive(on); }

  Ref<ClickListener> CreateClickListener() const;
  // Both animations use the same playTween, so stop one before starting the other.
  Routine InAnimation();
  Routine OutAnimation();

  Part<Button> buttonZazUraz{this, "buttonZazUraz"};
  Part<Button> buttonCountryClubs{this, "buttonCountryClubs"};
  Part<Button> buttonFriends{this, "buttonFriends"};
  Part<Button> buttonDailyBonus{this, "buttonDailyBonus"};
  Part<Button> buttonFreeCredits{this, "buttonFreeCredits"};
  Part<Button> buttonOptions{this, "buttonOptions"};
  Part<Button> buttonQuitApp{this, "buttonQuitApp"};
  Part<GameObject> fteDailyBonus{this, "fteDailyBonus"};  // target of the tutorial's pointer

 private:
  void Created() override;
  void SetQuitLabel();

  Part<PlayTween> playTween{this, "playTween"};
  Part<Label> friends{this, "friends"};
  Part<Label> quitLabel{this, "quitLabel"};
  Part<GameObject> countryClubNotification{this, "countryClubNotification"};
  Part<GameObject> friendNotification{this, "friendNotification"};
  Part<GameObject> dailyBonusNotification{this, "dailyBonusNotification"};
};

// The caller takes over the panel; the footer command does so with Own().
Ref<TopFooterNavPanel> CreateFooterPanel();

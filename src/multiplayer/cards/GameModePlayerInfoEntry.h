/*
 * Declares a card that shows another player's profile next to four golf statistics. Init receives
 * the whole response, and three private setters divide the work into profile, quick and basic
 * statistics. The card starts inactive, so filling it doesn't show it: TweenOn does, and TweenOff
 * is its counterpart.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/templates/TemplateParts.h"

// A forward declaration is enough here, as the response is only passed by reference.
struct GetProfileResponse;

// Profile and statistics of a player whom the host may invite.
class GameModePlayerInfoEntry final : public TemplateParts {
 public:
  // On these scales a drive of 300 feet is half of its bar, while a putt of 300 feet is a full
  // one.
  static constexpr float kLongDriveMaxValue = 600, kLongPuttMaxValue = 300;  // feet that fill a bar

  void Init(const GetProfileResponse& profile);
  void TweenOn();
  void TweenOff();

  // Public so that the card's owner can listen for its clicks; the card offers no listener itself.
  Part<Button> closeButton{this, "closeButton"};

 private:
  void Created() override { gameObject->SetActive(false); }  // until TweenOn()
  void Destroyed() override;
  void SetPlayerProfileData(const GetProfileResponse& profile);
  void SetQuickStats(const GetProfileResponse& profile);
  void SetBasicStats(const GetProfileResponse& profile);

  Part<TextureWidget> mugShot{this, "mugShot"};
  Part<Label> playerName{this, "playerName"};
  Part<Label> playerLevel{this, "playerLevel"};
  Part<Label> playerAvg{this, "playerAvg"};
  Part<Label> playerTier{this, "playerTier"};
  Part<Label> countryClubName{this, "countryClubName"};
  Part<Label> careerEarnings{this, "careerEarnings"};
  Part<Label> awards{this, "awards"};
  Part<Label> friendsCount{this, "friendsCount"};
  Part<Label> memberSince{this, "memberSince"};
  Part<Label> longDrive{this, "longDrive"};
  Part<Label> drivingAccuracy{this, "drivingAccuracy"};
  Part<Label> gir{this, "gir"};
  Part<Label> longestPutt{this, "longestPutt"};
  // Each of these four bars belongs to the label of the same name without "Bar", so both have to
  // be set from the same statistic.
  Part<ProgressBar> longDriveBar{this, "longDriveBar"};
  Part<ProgressBar> drivingAccuracyBar{this, "drivingAccuracyBar"};
  Part<ProgressBar> girBar{this, "girBar"};
  Part<ProgressBar> longestPuttBar{this, "longestPuttBar"};
  Part<PlayTween> playTween{this, "playTween"};
  // The two group numbers differ to keep the tweens for showing apart from those for hiding.
  Value<int> showTweenGroup{this, "showTweenGroup", 32};
  Value<int> hideTweenGroup{this, "hideTweenGroup", -32};
};

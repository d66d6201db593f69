/*
 * Fills a player's profile panel from one server response: picture, identity, quick statistics
 * with bars, and basic figures. The picture is requested from ImageLoader in the name of this
 * entry, and Destroyed removes the entry there again. Showing and hiding play two groups of the
 * same tween.
 */
#include "multiplayer/cards/GameModePlayerInfoEntry.h"

#include "core/strings/LocalizationLogic.h"
#include "core/text/DateTimeHelper.h"
#include "core/text/StringHelper.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"
#include "net/api/players/GetProfileRequest.h"
#include "play/texts/UnitHelper.h"
#include "ui/tweens/PlayTweenHelper.h"

void GameModePlayerInfoEntry::Init(const GetProfileResponse& profile) {
  ImageLoader::Load(this, profile.imageUrl, mugShot, ImageLoader::SetActive);
  SetPlayerProfileData(profile);
  SetQuickStats(profile);
  SetBasicStats(profile);
}
void GameModePlayerInfoEntry::Destroyed() { ImageLoader::Remove(this); }

void GameModePlayerInfoEntry::SetPlayerProfileData(const GetProfileResponse& profile) {
  playerName->SetText(profile.username);
  playerLevel->SetText(ToText(profile.level));
  playerAvg->SetText(StringHelper::NumberOrDash(profile.averageScore, "F2"));
  playerTier->SetText(LocalizationLogic::TierItemToLocalizedString(profile.tierName));
  countryClubName->SetText(profile.countryClub);
}

void GameModePlayerInfoEntry::SetQuickStats(const GetProfileResponse& profile) {
  // Shares come as fractions, so 0.625 is shown as "62.50 %".
  static constexpr auto asShare = [](float value) { return Format("{0:F2} %", {value * 100}); };
  static constexpr auto asDrive = [](float feet) { return UnitHelper::GetDistanceAndUnitsFromFeet(feet, false); };
  static constexpr auto asPutt = [](float feet) { return UnitHelper::GetDistanceAndUnitsFromFeet(feet, true); };
  // Each row joins a statistic's name in the response with its widgets, its text conversion and
  // the value that fills its bar. The conversions capture nothing, which lets them be stored as
  // plain function pointers.
  const struct {
    const char* attribute;
    Label* label;
    ProgressBar* bar;
    std::string (*text)(float);
    float full;
  } shown[] = {
      {"Long Drive", longDrive, longDriveBar, asDrive, kLongDriveMaxValue},
      {"GIR%", gir, girBar, asShare, 1},
      {"Driving Accuracy", drivingAccuracy, drivingAccuracyBar, asShare, 1},
      {"Longest Putt", longestPutt, longestPuttBar, asPutt, kLongPuttMaxValue},
  };
  for (const auto& row : shown) {
    // Found by name, so the order in the response doesn't matter, but the spelling must match
    // exactly.
    const auto stat = std::ranges::find(profile.quickStats, row.attribute, &GetProfileResponse::QuickStats::attribute);
    const bool isKnown = stat != profile.quickStats.end();
    row.label->SetText(isKnown ? row.text(stat->value) : "–");
    // The bar takes a share of `full`: a GIR% of 0.5 fills half of it, and a drive of
    // kLongDriveMaxValue fills it whole. A missing statistic gets a dash and an empty bar, so that
    // nothing remains from a profile shown before.
    row.bar->SetValue(isKnown ? stat->value / row.full : 0);
  }
}

void GameModePlayerInfoEntry::SetBasicStats(const GetProfileResponse& profile) {
  careerEarnings->SetText(ToText(profile.careerEarnings, "F2"));
  friendsCount->SetText(ToText(profile.numFriends));
  // Converted to local time before formatting, because the calendar day can depend on the time
  // zone.
  memberSince->SetText(DateTimeHelper::ShortDate(profile.memberSince.ToLocal()));
  awards->SetText(ToText(profile.numAwards));
}

void GameModePlayerInfoEntry::TweenOn() {
  // Activated before the tween starts, since an inactive entry would not be visible while it
  // plays.
  gameObject->SetActive(true);
  PlayTweenHelper::PlayTweenGroup(playTween, showTweenGroup, false);
}
// Only plays the tween; the object isn't deactivated here.
void GameModePlayerInfoEntry::TweenOff() { PlayTweenHelper::PlayTweenGroup(playTween, hideTweenGroup, false); }

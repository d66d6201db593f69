#include "multiplayer/cards/GameModePlayerInfoEntry.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"
#include "net/api/players/GetProfileRequest.h"
#include "social/PlayerCard.h"
#include "ui/tweens/PlayTweenHelper.h"

void GameModePlayerInfoEntry::Init(const GetProfileResponse& profile) {
  ImageLoader::CancelAll(this);  // The picture of the player shown before may still be on its way.
  ImageLoader::Load(this, profile.imageUrl, mugShot, ImageLoader::SetActive);
  SetPlayerProfileData(profile);
  SetQuickStats(profile);
  SetBasicStats(profile);
}
void GameModePlayerInfoEntry::Destroyed() { ImageLoader::Remove(this); }

void GameModePlayerInfoEntry::SetPlayerProfileData(const GetProfileResponse& profile) {
  playerName->SetText(profile.username);
  playerLevel->SetText(ToText(profile.level));
  playerAvg->SetText(PlayerCard::AverageOrDash(profile.averageScore));
  playerTier->SetText(LocalizationLogic::TierItemToLocalizedString(profile.tierName));
  countryClubName->SetText(profile.countryClub);
}

void GameModePlayerInfoEntry::SetQuickStats(const GetProfileResponse& profile) {
  const struct {
    const char* attribute;
    Label* label;
    ProgressBar* bar;
    const char *format, *unitKey;
    float scale, full;
  } shown[] = {
      {"Long Drive", longDrive, longDriveBar, "{0:F2} {1}", "unit.YDS", 1 / 3.0F, kLongDriveMaxValue},
      {"GIR%", gir, girBar, "{0:F2} %", "", 100, 1},
      {"Driving Accuracy", drivingAccuracy, drivingAccuracyBar, "{0:F2} %", "", 100, 1},
      {"Longest Putt", longestPutt, longestPuttBar, "{0:F2} {1}", "unit.FT", 1, kLongPuttMaxValue},
  };
  for (const auto& row : shown) {
    const auto stat = std::ranges::find(profile.quickStats, row.attribute, &GetProfileResponse::QuickStats::attribute);
    const bool isKnown = stat != profile.quickStats.end();
    const std::string unit = *row.unitKey ? StringTable::GetString(row.unitKey) : "";
    row.label->SetText(isKnown ? Format(row.format, {stat->value * row.scale, unit}) : "–");
    row.bar->SetValue(isKnown ? stat->value / row.full : 0);
  }
}

void GameModePlayerInfoEntry::SetBasicStats(const GetProfileResponse& profile) {
  careerEarnings->SetText(ToText(profile.careerEarnings, "F2"));
  friendsCount->SetText(ToText(profile.numFriends));
  memberSince->SetText(ToText(profile.memberSince, "MM/dd/yyyy"));
  awards->SetText(ToText(profile.numAwards));
}

void GameModePlayerInfoEntry::TweenOn() {
  gameObject->SetActive(true);
  PlayTweenHelper::PlayTweenGroup(playTween, showTweenGroup, false);
}
void GameModePlayerInfoEntry::TweenOff() { PlayTweenHelper::PlayTweenGroup(playTween, hideTweenGroup, false); }

/*
 * Declares two template parts that a panel can embed, as CCHomeInfoPanel does, to show a club's
 * key data and its level. Both stay without club data until their Init is called, and neither
 * keeps a reference to the club, so changed data needs another call.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/templates/TemplateParts.h"

struct CountryClubData;

// A club's name, pictures and key figures: the template "CountryClubs/ClubCard".
class ClubCard final : public TemplateParts {
 public:
  void Init(const CountryClubData& club);

 private:
  Part<Label> clubNameLabel{this, "clubNameLabel"};
  Part<Label> clubOwnerLabel{this, "clubOwnerLabel"};
  Part<TextureWidget> clubIconTexture{this, "clubIconTexture"};
  Part<TextureWidget> clubBannerTexture{this, "clubBannerTexture"};
  Part<TextureWidget> clubOwnerFlagTexture{this, "clubOwnerFlagTexture"};
  Part<Label> memberCountLabel{this, "memberCountLabel"};
  Part<Label> directorCountLabel{this, "directorCountLabel"};
  Part<Label> earningsLabel{this, "earningsLabel"};
  Part<Label> roundsLabel{this, "roundsLabel"};
};

// A club's level and its progress to the next one.
class ClubLevelGauge final : public TemplateParts {
 public:
  // Takes the whole club, as the gauge needs its level, progress and experience.
  void Init(const CountryClubData& club);

 private:
  Part<Label> levelLabel{this, "levelLabel"};
  Part<ProgressBar> levelProgressBar{this, "levelProgressBar"};
  Part<Label> levelPercentLabel{this, "levelPercentLabel"};
  // A template may leave this label out; the gauge then shows only the level, bar and percentage.
  Part<Label> xpLabel{this, "xpLabel", Optional};
};

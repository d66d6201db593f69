#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

struct CCEventSeasonStats;
struct TurfWarSeasonStats;

// A club's record in clashes: the template "CountryClubs/ClashRecord". Without a season its texts stay unchanged.
class CCClubClashEntry final : public TemplateParts {
 public:
  void Init(const std::vector<CCEventSeasonStats>& seasons);

 private:
  Part<Label> lastClashLabel{this, "lastClashLabel"}, highestClubFinishLabel{this, "highestClubFinishLabel"};
  Part<Label> highestClubScoreLabel{this, "highestClubScoreLabel"};
  Part<Label> highestPlayerScoreLabel{this, "highestPlayerScoreLabel"};
};

// A club's record in turf wars: the template "CountryClubs/TurfWarRecord".
class CCClubTurfWarEntry final : public TemplateParts {
 public:
  void Init(const std::vector<TurfWarSeasonStats>& seasons);

 private:
  Part<Label> recordLabel{this, "recordLabel"}, highTrophiesLabel{this, "highTrophiesLabel"};
  Part<Label> highClubScoreLabel{this, "highClubScoreLabel"}, currentTrophies{this, "currentTrophies"};
  Part<GameObject> highScoreParent{this, "highScoreParent"};
  Part<Label> highPlayerScoreLabel{this, "highPlayerScoreLabel"};
  Part<TextureWidget> highScorePlayerImage{this, "highScorePlayerImage"};
};

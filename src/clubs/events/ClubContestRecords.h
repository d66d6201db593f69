#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

struct CCEventSeasonStats;
struct TurfWarSeasonStats;

// What was achieved in the clashes of clubs: the template "CountryClubs/ClashRecord". Without a season nothing is
// known.
class CCClubClashEntry final : public TemplateParts {
 public:
  void Init(const std::vector<CCEventSeasonStats>& seasons);

 private:
  Part<Label> lastClashLabel{this, "lastClashLabel"}, highestClubFinishLabel{this, "highestClubFinishLabel"};
  Part<Label> highestClubScoreLabel{this, "highestClubScoreLabel"};
  Part<Label> highestPlayerScoreLabel{this, "highestPlayerScoreLabel"};
};

// And in turf wars: "CountryClubs/TurfWarRecord".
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

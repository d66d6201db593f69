/*
 * Declares the rows that the contest panels copy into their grids. A row is created from a
 * template first and then filled by one call of Init. The records are only forward-declared, so
 * including this header doesn't pull in the headers of the requests.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/layout/Grid.h"
#include "engine/ui/templates/TemplateParts.h"

struct BattleAward;
struct BattleTopTenEntry;
struct ClashResult;
struct ClubEventScore;
struct EventScore;
struct TurfWarActiveLeaderBoard;
struct TurfWarLeaderBoard;
namespace CCLogic {
struct AwardInfoDisplay;
}

// Rows for the players, clubs and awards of the contests between clubs.

// The icon of an award in its colour, with the points for it.
class ClashAwardIcon final : public TemplateParts {
 public:
  void Init(const std::string& awardId, int count);  // a count below 1 isn't shown
  // Creates the icon from its own template, so the caller needs no prefab, just the grid to put it
  // in.
  static void AddTo(GameObject* grid, const std::string& awardId, int count);

 private:
  Part<Sprite> iconSprite{this, "iconSprite"}, valueSprite{this, "valueSprite"};
  Part<Label> valueLabel{this, "valueLabel"};
};

// One template serves three kinds of record. An overload touches only the parts that its record
// has a use for, so don't refill a row with another kind of record: sections of the first one
// could stay visible.
class ClashHomeEntry final : public TemplateParts {
 public:
  // Without awards the award grid is hidden.
  void Init(const ClashResult& player, const std::vector<BattleAward>& awards);
  void Init(const EventScore& player);
  void Init(const TurfWarActiveLeaderBoard& player, bool isHighlighted);

 private:
  // Fills the parts that the three records share; the overloads add the rest afterwards.
  void Show(const std::string& name, std::int64_t points, int rank, const std::string& country);

  Part<Label> PlayerNameLabel{this, "PlayerNameLabel"}, PointsLabel{this, "PointsLabel"};
  Part<Label> RankLabel{this, "RankLabel"}, CountryClubLabel{this, "CountryClubLabel"}, BonusLabel{this, "BonusLabel"};
  // BonusParent is switched by the EventScore overload, gridAward by the ClashResult one and
  // highlight by the TurfWarActiveLeaderBoard one.
  Part<GameObject> BonusParent{this, "BonusParent"}, gridAward{this, "gridAward"}, highlight{this, "highlight"};
  Part<TextureWidget> FlagIcon{this, "FlagIcon"};
};

class ClashLeaderboardEntry final : public TemplateParts {
 public:
  void Init(const ClubEventScore& club);
  void Init(const TurfWarLeaderBoard& club);

 private:
  // Takes plain values, because the two records name their points differently: score and trophies.
  void Show(const std::string& name, int points, int place, int level);
  Part<Label> ClubNameLabel{this, "ClubNameLabel"}, PointsLabel{this, "PointsLabel"};
  Part<Label> RankLabel{this, "RankLabel"}, LevelLabel{this, "LevelLabel"};
};

class ClashTopTenEntry final : public TemplateParts {
 public:
  void Init(const BattleTopTenEntry& player);

 private:
  Part<Label> PlayerNameLabel{this, "PlayerNameLabel"}, RankLabel{this, "RankLabel"};
  Part<Label> ClubNameLabel{this, "ClubNameLabel"}, ScoreLabel{this, "ScoreLabel"};
  Part<Label> MultiplierLabel{this, "MultiplierLabel"}, AwardLabel{this, "AwardLabel"};
};

// Both clubs' best for one award, side by side. The better one is marked, and gets the award once the battle is over.
class ClashAwardEntry final : public TemplateParts {
 public:
  // Set hidesAwards while the battle is still running: the leader is highlighted then, but no
  // award icon appears.
  void Init(const std::string& awardName, const CCLogic::AwardInfoDisplay& left, const CCLogic::AwardInfoDisplay& right,
            bool hidesAwards);

 private:
  // Bundles references to the parts of one side, so that one Show serves both. They refer to
  // members of this row, so a Side mustn't outlive it; it is meant as a temporary argument.
  struct Side {
    Part<Label>&name, &score;
    Part<Sprite>& award;
    Part<GameObject>& highlight;
  };
  void Show(const Side& side, const CCLogic::AwardInfoDisplay& award, bool leads, bool hidesAwards);

  Part<Label> awardLabel{this, "awardLabel"};
  Part<Label> leftNameLabel{this, "leftNameLabel"}, leftScoreLabel{this, "leftScoreLabel"};
  Part<Label> rightNameLabel{this, "rightNameLabel"}, rightScoreLabel{this, "rightScoreLabel"};
  Part<Sprite> leftAwardSprite{this, "leftAwardSprite"}, rightAwardSprite{this, "rightAwardSprite"};
  Part<GameObject> leftHighlight{this, "leftHighlight"}, rightHighlight{this, "rightHighlight"};
};

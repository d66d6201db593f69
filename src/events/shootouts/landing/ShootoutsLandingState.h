#pragma once
#include "events/shootouts/model/ShootoutsNavSession.h"
#include "events/shootouts/views/IShootoutsComponent.h"

class ShootoutsPrizeCell;
struct ShootoutsComponentVisitor;

// State of the shootout's main screen. Each change returns a copy with a new id.
struct ShootoutsLandingState {
  NESTED_ENUM(ModeType, Invalid, Leadeboard, Scorecard, Prizes, Rules)
  NESTED_ENUM(Rules, Rounds, Scoring, CutLine, Prizes, TieBreaker)
  struct RankMovement {  // since the player last looked
    std::int32_t from = 0, to = 0;
    bool displayArrow = false;
    std::int32_t Difference() const { return to - from; }  // negative: moved up
  };

  Ref<ShootoutsNavSession> shootoutsNavSession;
  ModeType mode = ModeType::Invalid;
  std::int32_t roundNumber = 1;
  Rules rule = Rules::Rounds;
  RankMovement rankMovement;
  Weak<ShootoutsPrizeCell> highlightedCell;  // the cell whose popup is open
  int id = 0;

  ShootoutsLandingState ChangeRoundNumber(std::int32_t number) const;
  ShootoutsLandingState ChangeMode(ModeType to) const;
  ShootoutsLandingState ChangeRule(Rules to) const;
  ShootoutsLandingState UpdateRankMovement(const RankMovement& movement) const;
  ShootoutsLandingState ChangeHighlightedCell(ShootoutsPrizeCell* cell) const;

  // For the selected round. Missing data is reported to the visitor.
  ShootoutData::Round::RoundState GetRoundState(ShootoutsComponentVisitor& visitor) const;
  const ShootoutData::Round* GetRound(ShootoutsComponentVisitor& visitor) const;
  TimeSpan GetRoundTimeToStart(ShootoutsComponentVisitor& visitor) const;
  bool IsPlayingOrPlayedRound(ShootoutsComponentVisitor& visitor) const;
  bool IsLastRound() const;
  bool IsRoundInvariant() const { return mode == ModeType::Prizes || mode == ModeType::Rules; }

 private:
  ShootoutsLandingState Next() const;
};

// Part of the main screen. Each part decides from the state whether it is visible.
class IShootoutsLandingComponent : public IShootoutsComponent {
 public:
  void Init(ShootoutsComponentVisitor&, const Ref<ShootoutsNavSession>&) override {}
  virtual void UpdateComponent(ShootoutsComponentVisitor& visitor, const ShootoutsLandingState& state) = 0;
};

/*
 * Declares the entry that validates a stake and reports the verdict through an event. Init sets
 * the game type and holes; the limits and the verdict follow from them.
 */
#pragma once
#include "core/terms/GameType.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/templates/TemplateParts.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"

// Input for the stake of a challenge: credits for the match, or for each hole of skins.
class GameModeWagerEntry final : public TemplateParts {
 public:
  // Also raised by Init and when the limits arrive, so listeners added before Init get the first
  // verdict too.
  Event<void(bool isValid, int wager)> IsValidWager;  // raised after each change

  void Init(GameType type, MpGameIdentifier::HoleGroup holes);
  // Needs an earlier Init for the game type. The typed wager is kept and judged again.
  void UpdateHoleGroup(MpGameIdentifier::HoleGroup holes) { Init(gameType, holes); }

  Part<TextInput> wagerInput{this, "wagerInput"};

 private:
  void Created() override;
  void Update() override;
  void ShowLimits();
  void Evaluate();
  void ShowAmounts(int challenge, int feeTaken, int total);

  Part<GameObject> outOfRangeMessage{this, "outOfRangeMessage"};
  Part<Label> minWagerAmount{this, "minWagerAmount"};
  Part<Label> maxWagerAmount{this, "maxWagerAmount"};
  Part<Label> challengeAmount{this, "challengeAmount"};
  Part<Label> fee{this, "fee"};
  Part<Label> totalAmount{this, "totalAmount"};

  GameType gameType = GameType::None;
  MpGameIdentifier::HoleGroup holeGroup = MpGameIdentifier::HoleGroup::Any;
  int minWagerValue = 0, maxWagerValue = 0;
  // While false, every wager is reported as invalid.
  bool knowsLimits = false;
};

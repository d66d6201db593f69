/*
 * Defines two scorecard commands that share the creation and settings of ScorecardScreenCommand
 * and differ in their type and in what they run. Their routines hand NotBuilt a text and finish
 * without waiting.
 */
#pragma once
#include "core/NotBuilt.h"
#include "play/hud/scorecard/ScoreCardCommand.h"
#include "play/hud/scorecard/ScorecardScreenCommand.h"

// The scorecard of a coin game.
class MPScorecardCommand final : public ScorecardScreenCommand {
 public:
  // Only the parent and settings are passed on; chat and balls are accepted but not used.
  static Ref<MPScorecardCommand> Create(BaseCommand* parent, const ScorecardSettings& settings, MPChatCommand* /*chat*/,
                                        const ScoreCardCommand::Balls& /*balls*/) {
    return ScorecardScreenCommand::Create<MPScorecardCommand>(parent, settings);
  }
  void EndTimer() override { NotBuilt("multiplayer: ending the countdown of a coin game's scorecard"); }

 private:
  Routine RunInternal() override { co_return NotBuilt("multiplayer: the scorecard of a coin game"); }
};

// The scorecard of matches, skins, teams and stroke play with others.
class GameModeScorecardCommand final : public ScorecardScreenCommand {
 public:
  // Type and balls are likewise ignored, so the settings alone shape the command.
  static Ref<GameModeScorecardCommand> Create(BaseCommand* parent, const ScorecardSettings& settings,
                                              ScoreCardCommand::ScoreCardType /*type*/,
                                              const ScoreCardCommand::Balls& /*balls*/) {
    return ScorecardScreenCommand::Create<GameModeScorecardCommand>(parent, settings);
  }

 private:
  // The co_return makes this body a coroutine, which a Routine needs even when it awaits nothing.
  Routine RunInternal() override { co_return NotBuilt("multiplayer: the scorecard of several players"); }
};

/*
 * Defines the command for the tournaments' home, with its state and the panel to return to. Create
 * takes any deep link and sets these up before the command runs.
 */
#pragma once
#include "menu/links/NotBuiltFeature.h"
#include "tournaments/TournamentHomeDeepLink.h"

// Tournaments to enter, to play and to look back on.
class TournamentHomeCommand final : public TypedBaseCommand<TournamentHomeCommand> {
 public:
  enum class SubState { Home, Menu, PlayGame, CountryClub, CCJoinClub, CCCreateClub, AgeVerification };

  static Ref<TournamentHomeCommand> Create(BaseCommand* parent, const DeepLink& link) {
    // Qualified, because the Create of this class hides the inherited one.
    const auto command = TypedBaseCommand::Create(parent);
    // The pointer cast gives null for other kinds of link, and returnPanel then stays Home.
    if (const auto* home = dynamic_cast<const TournamentHomeDeepLink*>(&link)) command->returnPanel = home->returnPanel;
    return command;
  }

  SubState curState = SubState::Home;
  TournamentHomeDeepLink::ReturnPanel returnPanel = TournamentHomeDeepLink::ReturnPanel::Home;

 private:
  Routine RunInternal() override { return NotBuiltFeature(Ref<BaseCommand>(this), "tournaments: their home screen"); }
};

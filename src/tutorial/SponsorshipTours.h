#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

class SponsorChoosePanel;

// Points at the first sponsor's button, until the player has pressed it.
class FTESponsorshipCommand final : public TypedBaseCommand<FTESponsorshipCommand> {
 public:
  static Ref<FTESponsorshipCommand> Create(BaseCommand* parent, SponsorChoosePanel* /*sponsorPanel*/) {
    return TypedBaseCommand::Create(parent);
  }

 private:
  Routine RunInternal() override { co_return NotBuilt("tutorials: the tour of the sponsors"); }
};

// Points at the header's back button.
class FTEBackOutCommand final : public TypedBaseCommand<FTEBackOutCommand> {
 public:
  static Ref<FTEBackOutCommand> Create(BaseCommand* parent, const std::string& /*message*/) {
    return TypedBaseCommand::Create(parent);
  }

 private:
  Routine RunInternal() override { co_return NotBuilt("tutorials: the pointer at the way back"); }
};

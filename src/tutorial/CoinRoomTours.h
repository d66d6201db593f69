#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "events/EventDeepLinks.h"

class RoomSelectPanel;

// Points at the button that brings a sponsor, among the coin rooms.
class FTEActivateSponsorCommand final : public TypedBaseCommand<FTEActivateSponsorCommand> {
 public:
  static Ref<FTEActivateSponsorCommand> Create(BaseCommand* parent, RoomSelectPanel* /*panel*/) {
    return TypedBaseCommand::Create(parent);
  }

 private:
  Routine RunInternal() override { co_return NotBuilt("tutorials: the pointer at the sponsors of the coin rooms"); }
};

// Points at the room of the tutorial's games.
class FTECoinRoomCommand final : public TypedBaseCommand<FTECoinRoomCommand> {
 public:
  static Ref<FTECoinRoomCommand> Create(BaseCommand* parent, const CoinRoomFteDeepLink& /*link*/,
                                        GameObject* /*fteReference*/, GameObject* /*fteSponsorshipReference*/) {
    return TypedBaseCommand::Create(parent);
  }
  void ShowPanel(bool /*show*/) { NotBuilt("tutorials: hiding the pointer at a coin room"); }

 private:
  Routine RunInternal() override { co_return NotBuilt("tutorials: the pointer at a coin room"); }
};

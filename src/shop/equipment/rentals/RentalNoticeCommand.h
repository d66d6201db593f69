#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"

// Tells the player of rented clubs that run out.
class RentalNoticeCommand final : public TypedBaseCommand<RentalNoticeCommand> {
 public:
  DeepLinkPtr next;  // the store, when the player wants to buy

 private:
  Routine RunInternal() override {
    NotBuilt("notices of rentals that run out");
    co_return;
  }
};

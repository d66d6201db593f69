#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"
#include "services/VideoAdProvider.h"

// Plays an advert between two screens. Without one to play it ends at once.
class ShowInterstitialAdVideoCommand final : public TypedBaseCommand<ShowInterstitialAdVideoCommand> {
 public:
  static Ref<ShowInterstitialAdVideoCommand> Create(BaseCommand* parent, InterstitialAdVideoPlacement /*placement*/) {
    return TypedBaseCommand::Create(parent);
  }
  static void Prepare(InterstitialAdVideoPlacement /*placement*/) { NotBuilt("services: loading adverts ahead"); }

 private:
  Routine RunInternal() override {
    NotBuilt("services: adverts between screens");
    co_return;
  }
};

#pragma once
#include "data/LoadAssetsCommand.h"
#include "shop/equipment/models/ClubAsset.h"

// Loads the models of clubs. A club has models of its own, or those of its head's and its shaft's class: bundles that
// build on each other, where the more specific ones only bring what looks different.
class LoadClubsCommand final : public TypedBaseCommand<LoadClubsCommand> {
 public:
  using ClubPtr = std::shared_ptr<const ClubDef>;

  void Add(const ClubDef& club);
  Event<void(float progress)>& OnProgress() { return assets->onProgress; }
  static bool IsExplicit(const ClubDef& club) { return club.engineClubAssetDef != nullptr; }

  // Once it has run, and as long as it is there. Each answers a new object, or nothing.
  Ref<ClubAsset> GetClubAsset(const ClubPtr& club);
  Ref<GameObject> GetShaftAsset(const ClubDef& club);
  Ref<GameObject> GetHeadAsset(const ClubDef& club);

  void Created() override {
    assets = LoadAssetsCommand::Create(this);
    assets->importance = Importance::Decoration;  // a club without a model can be played
  }

 private:
  Routine RunInternal() override { co_await assets->RunAndWait(); }

  Ref<LoadAssetsCommand> assets;
};

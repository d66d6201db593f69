#pragma once
#include "data/LoadAssetsCommand.h"
#include "shop/equipment/models/ClubAsset.h"

// Loads the models of clubs. A club has its own models, or shares those of its head and shaft classes. A class is a
// list of bundles, in which specific bundles override parts of the general ones.
class LoadClubsCommand final : public TypedBaseCommand<LoadClubsCommand> {
 public:
  using ClubPtr = std::shared_ptr<const ClubDef>;

  void Add(const ClubDef& club);
  Event<void(float progress)>& OnProgress() { return assets->onProgress; }
  static bool IsExplicit(const ClubDef& club) { return club.engineClubAssetDef != nullptr; }

  // Call these after the command has run and before it is destroyed. Each returns a new object, or null.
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

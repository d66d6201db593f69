#pragma once
#include "shop/promotions/BillboardCommand.h"
#include "shop/promotions/PromoAsset.h"

class ClickListener;
class TextureWidget;

// The home screen's only card while a swing device is in use.
class SkytrakBillboardEntry final : public TemplateParts {
 public:
  void PopulatePanel(const PromoAsset* promo);
  Ref<ClickListener> CreateClickListener() const;

 private:
  Part<Button> playButton{this, "playButton"}, mobileModeButton{this, "mobileModeButton"};
  Part<Button> joinButton{this, "joinButton"};
  Part<GameObject> promoContainer{this, "promoContainer"};
  Part<TextureWidget> courseGFX{this, "courseGFX"};
};

// Leads to a new game, back to touch play, or to a tournament for players with a swing device.
class SkytrakBillboardCommand final : public BillboardCommand<SkytrakBillboardCommand> {
 private:
  void OnRun() override;
  Routine LoadPromo();
  Routine Listen();
  Routine FollowPromo();

  Ref<SkytrakBillboardEntry> skytrakBillboardEntry;
  std::shared_ptr<PromoAsset> promoAsset;
};

/*
 * The dialog that shows one club with its picture, name and price before it is sold; Init must
 * fill it, and its listener covers both the sell and the cancel button.
 */
#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "shop/equipment/sellback/SellBackData.h"
#include "ui/BasePanel.h"

class ClickListener;

class SellBackConfirmationPanel final : public BasePanel {
 public:
  void Init(const SellBackData& club);
  Ref<ClickListener> CreateClickListener() const;

 private:
  void Destroyed() override;

  Part<GUIStreamedTexture> itemTexture{this, "itemTexture"};
  Part<Label> itemNameLabel{this, "itemNameLabel"}, itemPriceLabel{this, "itemPriceLabel"};
  Part<Button> sellButton{this, "sellButton"}, cancelButton{this, "cancelButton"};
};

Ref<SellBackConfirmationPanel> CreateSellBackConfirmationPanel();

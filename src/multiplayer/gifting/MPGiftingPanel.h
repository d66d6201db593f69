/*
 * Declares the panel on which a gift is offered, and the parts that its template must supply under
 * the quoted names. Call SetPlayer or SetClub, then Init, and listen for clicks afterwards.
 */
#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "multiplayer/gifting/MPGiftingCommand.h"
#include "ui/BasePanel.h"

class ClickListener;

// A gift, who gets it, and what it costs.
class MPGiftingPanel final : public BasePanel {
 public:
  using DisplayMode = MPGiftingCommand::DisplayMode;

  void SetPlayer(const GiftingRecipient& recipient);
  // Keeps the number of players for Init, which is why it has to come first.
  void SetClub(const CountryClubData& club, int activePlayers);
  void Init(const Item& gift, int price, DisplayMode mode);
  void SetPostPurchaseDisplay();  // after the gift has been sent
  Ref<ClickListener> CreateClickListener() const;

 private:
  Part<Label> titleLabel{this, "titleLabel"}, playerNameLabel{this, "playerNameLabel"};
  Part<Label> itemNameLabel{this, "itemNameLabel"};
  Part<GUIStreamedTexture> playerTexture{this, "playerTexture"}, itemTexture{this, "itemTexture"};
  // Shown by SetPostPurchaseDisplay in place of the gift buttons.
  Part<GameObject> giftSentParent{this, "giftSentParent"};
  Part<Button> giftButton{this, "giftButton"};
  // Init rewrites the button's text only for a club; otherwise the template's text stays.
  Part<Label> buttonLabel{this, "buttonLabel"}, giftPriceLabel{this, "giftPriceLabel"};
  Part<Button> giftOneButton{this, "giftOneButton"}, giftMultipleButton{this, "giftMultipleButton"};
  Part<Label> oneLabel{this, "oneLabel"}, onePriceLabel{this, "onePriceLabel"};
  Part<Label> groupLabel{this, "groupLabel"}, groupPriceLabel{this, "groupPriceLabel"};
  Part<Button> closeButton{this, "closeButton"};

  // Stays 0 unless SetClub is called; Init uses it only for club passes.
  int activePlayers = 0;
};
Ref<MPGiftingPanel> CreateMPGiftingPanel();

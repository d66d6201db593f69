/*
 * Shows one deposit promotion at a time for as long as PromoManager has one for the location. Each
 * pass of the loop in RunInternal adds a card, waits for the promotion's end, destroys the card
 * and asks again. The command ends when no promotion is left or the anchor has gone.
 */
#include "shop/promotions/PromosMenuBillboardCommand.h"

#include "data/MediaProvider.h"
#include "engine/ui/templates/Template.h"
#include "shop/StoreDeepLinks.h"
#include "shop/promotions/PromoManager.h"
#include "shop/promotions/TopHomeMenuBillboard.h"

Ref<PromosMenuBillboardCommand> PromosMenuBillboardCommand::Create(BaseCommand* parent, GameObject* anchor,
                                                                   Location displayLocation,
                                                                   const std::string& gameObjectName) {
  const auto command = TypedBaseCommand::Create(parent);
  command->anchor = anchor;
  command->displayLocation = displayLocation;
  command->gameObjectName = gameObjectName;
  return command;
}

Routine PromosMenuBillboardCommand::RunInternal() {
  // The wait below ends only after utcEnd, when PromoManager no longer counts this promotion as
  // active, so the loop can't pick the same one again at once.
  while (const auto promotion = PromoManager::GetActivePromotion(displayLocation)) {
    const auto card = AddCard(*promotion);
    OnUIAdded.Raise();
    while (DateTime::UtcNow() <= promotion->utcEnd) co_await NextFrame();
    // The card may have been destroyed with its screen during the wait.
    if (card) card->gameObject->Destroy();
    if (!anchor) co_return;
  }
}

Ref<TopHomeMenuBillboard> PromosMenuBillboardCommand::AddCard(const ActiveDepositPromoData& promotion) {
  const auto card = Own(Instantiate<TopHomeMenuBillboard>("DynamicEntries/TopHome/TopHomeBillboardDeposit", anchor));
  card->gameObject->name = gameObjectName;
  card->button->onClick.Add(this, [this](GameObject*) {
    // The callback is optional, and calling an empty std::function would throw.
    if (onButtonPush) onButtonPush(std::make_shared<PurchaseFlowDeepLink>());
  });
  card->CountDownTo(promotion.utcEnd);
  card->SetBackground(promotion.GetColor());
  card->titleLabel->SetText(promotion.displayMainMenuText);
  card->textLabel->SetText(promotion.displayBannerText);
  card->SetPicture(MediaProvider::GetPromotionUrl(promotion.imageFolder, "MainMenu"));
  return card;
}

/*
 * Puts the device players' card on the home screen and acts on its buttons. OnRun creates the card
 * first, then starts two routines side by side: LoadPromo fetches the promotion and fills the
 * card, while Listen handles clicks. They share promoAsset, which stays null until a promotion has
 * arrived.
 */
#include "devices/SkytrakBillboardCommand.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "devices/ExitDeviceModeDeepLink.h"
#include "menu/links/PlayMenuDeepLinks.h"
#include "shop/promotions/PromoLinks.h"
#include "state/devices/SwingDeviceManager.h"
#include "ui/ClickListener.h"

// The store server's names for the two places
static constexpr const char *kSkyTrakPromo = "MobileHomeSkyTrak", *kPhiZuzuPromo = "MobileHomePhiZuzu";

// Null is allowed: the card is still shown, only without its promotion part.
void SkytrakBillboardEntry::PopulatePanel(const PromoAsset* promo) {
  if (promo) ImageLoader::Load(this, MediaProvider::GetPromoUrl(promo->assetUrl), courseGFX);
  promoContainer->SetActive(promo);
  gameObject->SetActive(true);
}
Ref<ClickListener> SkytrakBillboardEntry::CreateClickListener() const {
  return ListenTo(playButton, mobileModeButton, joinButton);
}

void SkytrakBillboardCommand::OnRun() {
  skytrakBillboardEntry =
      Own(Instantiate<SkytrakBillboardEntry>("DynamicEntries/TopHome/TopHomeBillboardSkytrak", anchor));
  StartRoutine(LoadPromo());
  StartRoutine(Listen());
}

Routine SkytrakBillboardCommand::LoadPromo() {
  promoAsset = co_await PromoLinks::LoadPromo(Ref<BaseCommand>(this),
                                              SwingDeviceManager::IsPhigolfMode() ? kPhiZuzuPromo : kSkyTrakPromo);
  while (!gameObject->IsActiveInTree()) co_await NextFrame();
  // The card may have gone while the routine waited for the promotion and for the screen to be
  // active.
  if (skytrakBillboardEntry) skytrakBillboardEntry->PopulatePanel(promoAsset.get());
}

Routine SkytrakBillboardCommand::Listen() {
  const auto clicks = skytrakBillboardEntry->CreateClickListener();
  for (;;) {
    co_await clicks;
    // Clicks are told apart by the names of the button objects, so renaming one in the template
    // breaks its link here.
    const std::string& clicked = clicks->Pop()->name;
    if (clicked == "ButtonReturn") co_return Go(std::make_shared<ExitDeviceModeDeepLink>());
    if (clicked == "ButtonPlay") co_return Go(std::make_shared<TopMenuPlayDeepLink>());
    // Ignored until a promotion has loaded. Unlike the other two buttons, this one keeps the loop
    // listening afterwards.
    if (clicked == "Button_JoinTournament" && promoAsset) co_await FollowPromo();
  }
}
Routine SkytrakBillboardCommand::FollowPromo() {
  Go(co_await PromoLinks::PromoDeepLink(Ref<BaseCommand>(this), *promoAsset,
                                        TournamentHomeDeepLink::ReturnPanel::Home));
}

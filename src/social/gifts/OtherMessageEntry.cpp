#include "social/gifts/OtherMessageEntry.h"

#include "core/strings/LocalizationLogic.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Text.h"
#include "net/api/players/GetMiniProfileRequest.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "ui/tweens/PlayTweenHelper.h"

static constexpr int giftEntranceTweenGroup = 1, giftExitTweenGroup = 2;

void OtherMessageEntry::Init(const OtherMessage& notice, const GetMiniProfileResponse& giver, const Item& item) {
  message = notice;
  playerCard->Show({.userId = notice.UserId(),
                    .name = ToUpper(notice.UserName()),
                    .tier = LocalizationLogic::TierItemToLocalizedString(giver.tier),
                    .level = giver.experienceLevel,
                    .average = PlayerCard::AverageText(giver.averageScore),
                    .countryCode = giver.country});
  itemNameLabel->SetText(ToUpper(item.name));
  ImageLoader::Load(this, MediaProvider::GetZazUrazUrl(item.imageSmall), logoTexture);
  PlayTweenHelper::PlayTweenGroup(playTween, giftEntranceTweenGroup, /*resetOnPlay=*/true);
  giftButton->SetEnabled(!ZazUrazLogic::IsSnack(&item, SnackType::PremierMembership) && !PlayerLogic::IsHack());
}

Routine OtherMessageEntry::PlayExit() {
  return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, giftExitTweenGroup);
}

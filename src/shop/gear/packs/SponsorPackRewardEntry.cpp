/*
 * Fills and animates the card of a single reward. Gear won as cards goes through Init, which reads
 * the player's present level and card count, and ShowGear, which adds rarity, attributes and
 * pictures. AnimateIn then adds the won cards to that count and moves the bar. Coins, credits and
 * equipment use the simpler Init variants, which leave apparelItem empty, so their animation ends
 * once the card has turned.
 */
#include "shop/gear/packs/SponsorPackRewardEntry.h"

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/ClubSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/ItemLogic.h"
#include "shop/gear/GearItemDef.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/SponsorLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/sound/SoundLogic.h"

// Returns an empty string if there is no current player, whose gender the asset depends on, or no
// asset for this level. Callers then skip the load.
static std::string PictureOfGear(const GearDef& gear, std::int32_t level) {
  const auto& player = PlayerLogic::CurrentPlayer();
  const std::string assetId = player ? GearLogic::GenderAssetIdForGearLevel(level, gear, *player) : "";
  return assetId.empty() ? "" : GearLogic::WearableIconSmallUrl(assetId);
}

// An award names a piece of gear by its code or by the id of its item.
static const GearDef* FindAwardedGear(const std::string& id) {
  // An id without a GearItemDef is itself taken as the gear code. The result may be null, which
  // callers test.
  const auto item = EquipmentDefRepository::Find<GearItemDef>(id);
  return GearLogic::GearDefFor(item ? item->gearCode : id);
}

static std::string PictureOfEquipment(const std::string& id) {
  using EquipmentDefRepository::Find;
  const auto fromMedia = [](const auto& def) { return MediaProvider::GetMediaUrl(def->inventoryDisplay.iconUrl); };
  // The first kind that matches decides the picture, and the general definition is only the last
  // resort.
  if (const auto balls = Find<BallSetDef>(id)) return fromMedia(balls);
  if (const auto club = Find<ClubDef>(id)) return fromMedia(club);
  if (const auto set = Find<ClubSetDef>(id)) return fromMedia(set);
  // An equipment award carries no level, so the gear is pictured at level 1.
  if (const GearDef* gear = FindAwardedGear(id)) return PictureOfGear(*gear, 1);
  const auto def = Find(id);
  return def && !def->zazUrazData.imageSmall.empty() ? MediaProvider::GetZazUrazUrl(def->zazUrazData.imageSmall) : "";
}

void SponsorPackRewardEntry::Init(const SponsorPackData::ApparelItem& won) {
  apparelItem = won;
  // No progress means that the player does not have this gear yet: the card starts at level 1,
  // shows the "new" label and gets sparks.
  const GearLogic::Progress* progress = GearLogic::CurrentGearProgress(won.gearCode);
  currentLevel = progress ? progress->gearLevel : 1;
  currentCardCount = GearLogic::CurrentGearCardCount(won.gearCode);
  newLabelObject->SetActive(!progress);
  isSpecial = !progress;
  gearSection->SetActive(true);

  const GearDef* gear = GearLogic::GearDefFor(won.gearCode);
  itemName->SetText(gear ? gear->DisplayName() : won.gearCode);
  // Must come before ShowProgress, which relies on the upgradeCost found here. Unknown gear shows
  // its code as the name and has no cost.
  if (gear) ShowGear(*gear);
  if (won.levelChange) {
    // The bar is full but without text until CountCards writes the level on it.
    ShowFullBar("");
    rdName->SetText(StringTable::GetString("Generic.Level"));
  } else {
    ShowProgress();
  }
  const std::string gain = won.levelChange ? std::to_string(currentLevel) : "+ " + ToText(won.quantity, "N0");
  rdPoints->SetText(gain);
  rdPointsAnimation->SetText(gain);
}

void SponsorPackRewardEntry::ShowGear(const GearDef& gear) {
  // Without a next upgrade, upgradeCost stays empty, and ShowProgress hides the bar.
  if (const auto* cost = GearLogic::FindNextUpgrade(gear, currentLevel)) upgradeCost = *cost;
  // Adds to the flag rather than replacing it, so new gear of common rarity keeps its sparks.
  isSpecial |= gear.itemRarity != GearRarity::Common;
  rarityBackground->SetColor(GearLogic::RarityColor(gear.itemRarity));

  const auto stats = GearLogic::AllAttributesForGearLevel(gear, GearLogic::GearLevelFor(gear.code, currentLevel));
  // Stops at the shorter list: surplus stats are dropped, and surplus rows stay as they are.
  for (std::size_t i = 0; i < std::min(stats.size(), attributes.size()); ++i) {
    attributes[i]->Set(stats[i].label, stats[i].value);
    attributes[i]->ShowAttribute(true);
  }
  if (const std::string url = PictureOfGear(gear, currentLevel); !url.empty())
    ImageLoader::Load(this, url, itemTexture, ImageLoader::SetActive);
  if (gear.HasSponsor())
    ImageLoader::Load(this, SponsorLogic::SponsorLogoSmall(gear.sponsor), brandTexture, ImageLoader::SetActive);
}

void SponsorPackRewardEntry::InitWithoutAnims(const std::string& title) { itemName->SetText(title); }
void SponsorPackRewardEntry::InitCoins() {
  InitWithoutAnims(StringTable::GetExpandedString("Generic.Coins"));
  coinIcon->SetActive(true);
}
void SponsorPackRewardEntry::InitCredits() {
  InitWithoutAnims(StringTable::GetExpandedString("Generic.Credits"));
  creditIcon->SetActive(true);
}
void SponsorPackRewardEntry::InitEquipment(const std::string& itemId, std::int32_t count) {
  const GearDef* gear = FindAwardedGear(itemId);
  InitWithoutAnims(gear ? gear->DisplayName() : EquipmentDefRepository::GetEquipmentItemName(itemId));
  const bool isBall = EquipmentDefRepository::Find<BallSetDef>(itemId) != nullptr;
  // Balls are awarded by the sleeve but shown singly: with 3 balls in a sleeve, a count of 2 would
  // read 6.
  itemCount->SetText(ToText(isBall ? count * ItemLogic::BallsInASleeve : count, "N0"));
  countSection->SetActive(true);
  if (const std::string url = PictureOfEquipment(itemId); !url.empty())
    ImageLoader::Load(this, url, itemTexture, ImageLoader::SetActive);
}

void SponsorPackRewardEntry::ShowProgress() {
  if (!upgradeCost) return levelProgressBar->gameObject->SetActive(false);
  levelProgress->SetText(Format("{0}/{1}", {currentCardCount, upgradeCost->cardCost}));
  // With 3 cards of 10 the bar stands at 0.3. With 12 of 10 the text reads 12/10, but the bar
  // stops at 1. A cost of 0 is divided by as 1.
  levelProgressBar->SetValue(std::min(float(currentCardCount) / float(std::max(upgradeCost->cardCost, 1)), 1.F));
}
void SponsorPackRewardEntry::ShowFullBar(const std::string& text) {
  levelProgressBar->SetValue(1);
  levelProgress->SetText(text);
}

// Each tween group is awaited, so the reward is seen and has moved to the bar before the count
// changes.
Routine SponsorPackRewardEntry::AnimateIn() {
  co_await SlideInAndTurn();
  if (isSpecial) sparks->Play();
  if (!apparelItem) co_return;
  co_await Play(RewardShow);
  co_await Play(RewardToBar);
  co_await CountCards();
}

// The bar shakes if the gear needs no further cards.
Routine SponsorPackRewardEntry::CountCards() {
  // Until here the field holds the count from before the award. Adding it a second time would show
  // too many cards, so run this once per card.
  currentCardCount += apparelItem->quantity;
  const bool showsLevel = apparelItem->levelChange;
  if (showsLevel) {
    ShowFullBar(StringTable::GetFormattedString("gear.levelFull", std::to_string(currentLevel)));
  } else {
    ShowProgress();
  }
  if (!upgradeCost || GearLogic::IsMaxedItem(currentCardCount)) co_return co_await Play(BarShake);
  // For a cost of 10, going from 8 to 12 cards plays the sound, and going from 8 to 9 does not. A
  // level change skips it, as that upgrade has already taken place.
  if (!showsLevel && currentCardCount >= upgradeCost->cardCost)
    SoundLogic::PlayGUIAudioEvent("notification_upgradeReady");
  co_await Play(BarFill);
}

Routine SponsorPackRewardEntry::ConvertToCoins(std::int64_t coins) {
  coinConversion->SetText("+" + ToText(coins, "N0"));
  SoundLogic::PlayGUIAudioEvent("coinsAward");
  co_await Play(CoinConversion);
  // The coin effect starts only after the conversion tween has ended.
  coinAward->gameObject->SetActive(true);
  coinAward->InstantiatePrefab();
}
Routine SponsorPackRewardEntry::ConvertToCredits(std::int64_t credits) {
  creditConversion->SetText("+" + ToText(credits, "N0"));
  co_await Play(CreditConversion);
}

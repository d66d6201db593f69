/*
 * Fills and updates the card of one offered item. `Init` sets the picture, name and comparison
 * first, then the price, and last decides between an owned tag, a coin price, a free rental and a
 * normal purchase with a possible discount. Its early returns make these cases exclusive, so the
 * order of the checks matters. Afterwards the card changes only through calls from outside, which
 * fade it in, relabel its button during an order or lock it.
 */
#include "progression/levels/LevelUpItem.h"

#include <algorithm>

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "shop/catalogue/Item.h"
#include "shop/catalogue/PurchaseFlowLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/EquipmentItem.h"
#include "state/player/PlayerLogic.h"
#include "ui/look/ColorLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

bool LevelUpItem::IsCoinItem() const { return item && item->IsCoinItem(); }

// Any type but the four listed counts; without a record the answer is false.
bool LevelUpItem::GoesIntoBag() const {
  using enum ItemType;
  constexpr ItemType others[] = {Avatar, Bag, Gear, Snack};
  return item && std::ranges::find(others, item->itemType) == std::end(others);
}

// Either argument can be null: the picture and the usual name need the definition, while the
// comparison, price and buttons need the record.
void LevelUpItem::Init(std::shared_ptr<const EquipmentDef> definition, std::shared_ptr<const Item> record) {
  equipmentDef = std::move(definition);
  item = std::move(record);
  featuredItemTag->SetActive(displayMode == DisplayMode::Feature);
  rentalItemTag->SetActive(IsRental());
  const std::string name = equipmentDef ? EquipmentDefRepository::GetEquipmentItemName(equipmentDef->id) : "";
  itemName->SetText(name.empty() && item ? item->name : name);  // apparel has its name from the store
  if (equipmentDef)
    ImageLoader::Load(this, MediaProvider::GetZazUrazUrl(equipmentDef->zazUrazData.imageLarge), texture);
  UpdateSpecs();
  if (!item) return;

  // Runs only for items that can't be equipped at once; for others the label keeps its text until
  // `MakingTransaction` sets it.
  if (!GoesIntoBag()) buyButtonLabel->SetText(StringTable::GetString("Generic.Purchase"));
  ShowPrice(item->price);
  // After a rental notice the list of owned items includes rentals, but those can still be bought.
  const ClubItem* club = PurchaseFlowLogic::FindPlayersClub(*item);
  // A club that the player merely rents can still be bought, so its unlock card stays on offer; a
  // rental card for the same club gets the owned tag.
  const bool buysRentedClub = club && club->isRental && !IsRental();
  if (PlayerLogic::OwnedByPlayer(item->id) && !buysRentedClub) return SetOwnedTag();
  EnablePurchaseOption(displayMode != DisplayMode::Tier);
  // Must follow `EnablePurchaseOption`, which shows the free or the price sprite; a coin item
  // hides both again.
  if (IsCoinItem()) return ShowCoinPrice();
  if (IsRental()) return;
  featuredItemTag->SetActive(false);
  ShowRentalDiscount();
}

void LevelUpItem::UpdateSpecs() {
  using enum LevelUpSpecs::Kind;
  // Without a record the comparison is blank, so its kind is `None` and the three groups of
  // figures below stay hidden.
  const auto specs =
      item ? LevelUpSpecs::Compare(equipmentDef.get(), *item, *PlayerLogic::CurrentPlayer()) : LevelUpSpecs();
  clubSpecs->SetActive(specs.kind == Club);
  putterSpecs->SetActive(specs.kind == Putter);
  ballSpecs->SetActive(specs.kind == Ball);
  if (specs.kind == None) return PlayTweenHelper::PlayTweenGroup(playTween, noSpecTweenGroup, false);

  const auto& labels = specs.kind == Club ? clubAttributes : specs.kind == Putter ? putterAttributes : ballAttributes;
  // The shorter list sets the limit, so a template with fewer labels than attributes isn't
  // overrun.
  for (std::size_t i = 0; i < std::min(labels.size(), specs.attributes.size()); ++i) {
    labels[i]->SetText(specs.attributes[i].text);
    labels[i]->SetColor(ColorOf(specs.attributes[i].verdict));
  }
}

Color LevelUpItem::ColorOf(LevelUpSpecs::Verdict verdict) const {
  switch (verdict) {
    case LevelUpSpecs::Verdict::Better: return *attributePositive;
    case LevelUpSpecs::Verdict::Worse: return *attributeNegative;
    case LevelUpSpecs::Verdict::BothUnlimited: return colors::Black;
    // Reached by `Same`: an unchanged value is shown in grey.
    default: return ColorLogic::LightGrey;
  }
}

void LevelUpItem::ShowPrice(std::int32_t credits) { price->SetText(ToText(credits, "N0")); }

void LevelUpItem::ShowCoinPrice() {
  rentButtonLabel->SetText(StringTable::GetString("levelup.rentWeek"));
  coinPrice->SetText(ToText(item->coins, "N0"));
  coinPrice->gameObject->Parent()->SetActive(true);
  coinItemTag->SetActive(true);
  for (const auto* hidden : {&featuredItemTag, &rentalItemTag, &discountItemTag, &freeSprite, &priceSprite}) {
    (*hidden)->SetActive(false);
  }
}

void LevelUpItem::ShowRentalDiscount() {
  // Without such a price the card keeps the full price that `Init` has already set.
  const auto priceToKeep = PurchaseFlowLogic::FindPriceToKeep(*item);
  if (!priceToKeep) return;
  discountTagLabel->SetText(ToText(*PurchaseFlowLogic::rentalPurchaseDiscount) + "%");
  discountItemTag->SetActive(true);
  ShowPrice(*priceToKeep);
}

void LevelUpItem::EnablePurchaseOption(bool enable) {
  actionObject->SetActive(enable);
  priceSprite->SetActive(!IsRental());
  buyButton->gameObject->SetActive(!IsRental());
  freeSprite->SetActive(IsRental());
  rentButton->gameObject->SetActive(IsRental());
}

void LevelUpItem::SetOwnedTag() {
  ownedSprite->SetActive(true);
  discountItemTag->SetActive(false);
}

void LevelUpItem::MakingTransaction(bool isUnderWay) {
  // For example, a free rental reads "levelup.renting" while the order runs and
  // "levelup.rentequip" when it ends. The coin check comes before the rental check, because coin
  // gear is also listed as a rental but has its own text.
  const char* toKeep = GoesIntoBag() ? "levelup.buyequip" : "Generic.Purchase";
  const char* offer = IsCoinItem() ? "levelup.rentWeek" : IsRental() ? "levelup.rentequip" : toKeep;
  const char* text = !isUnderWay ? offer : IsRental() ? "levelup.renting" : "levelup.purchasing";
  (IsRental() ? rentButtonLabel : buyButtonLabel)->SetText(StringTable::GetString(text));
  (IsRental() ? rentButton : buyButton)->SetEnabled(!isUnderWay);
}

// Locks both buttons whichever is in use, and hides the free sprite so that the card no longer
// advertises a free rental.
void LevelUpItem::DisableButtons() {
  buyButton->SetEnabled(false);
  rentButton->SetEnabled(false);
  freeSprite->SetActive(false);
}

void LevelUpItem::FadeIn() { PlayTweenHelper::PlayTweenGroup(playTween, fadeInTweenGroup, true); }

/*
 * Fills a card that sets two items side by side, row by row. Each side first writes its own values
 * into its rows; only then does TopShopCompareEntry::Init() let the rows compare themselves, as
 * CompareWith() reads the value stored in the row opposite. A row holds a number if it can be
 * compared, or just a text if not. The kind of the first item decides which rows show and under
 * which titles.
 */
#include "shop/store/card/TopShopCompareEntry.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "core/terms/ItemCategory.h"
#include "data/MediaProvider.h"
#include "data/images/AtlasLogic.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "play/texts/UnitHelper.h"
#include "shop/catalogue/Item.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/ClubSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/ItemLogic.h"
#include "shop/store/card/ItemTexts.h"
#include "ui/look/ColorLogic.h"

void TopShopCompareRow::Set(float to) { Set(to, ToText(to, "F1")); }
void TopShopCompareRow::Set(std::optional<float> to, const std::string& text) {
  value = to;
  valueLabel->SetText(text);
}

void TopShopCompareRow::CompareWith(const TopShopCompareRow& other) {
  constexpr float fullBar = 8;
  const float own = value.value_or(0), others = other.value.value_or(0);
  // Only a strict lead between two known numbers counts, so equal values show no difference on
  // either side.
  const bool isBetter = value && other.value && own > others;
  diffSection->SetActive(isBetter);
  diffLabel->SetText(ToText(own - others, "N1"));
  if (!baseBar) return;
  // With 6 against 4, the better side gets a base of 4 / 8 = 0.5 and a surplus of 6 / 8 = 0.75,
  // the other side a base of 0.5 and a surplus of 0. The surplus bar takes the full value, not the
  // lead. A row with a baseBar needs a surplusBar as well.
  baseBar->SetValue((isBetter ? others : own) / fullBar);
  surplusBar->SetValue(isBetter ? own / fullBar : 0);
}

void TopShopItemCompare::Init(const std::shared_ptr<Item>& item) {
  const bool costsCoins = item->IsCoinItem();
  itemReference = item;
  itemNameLabel->SetText(item->marketingName);
  itemLevelLabel->SetText(ItemTexts::Level(*item) + "+");
  itemCostLabel->SetText(ToText(costsCoins ? item->coins : item->price, "N0"));
  costTypeSprite->SetName(costsCoins ? "silver_L2" : AtlasLogic::CreditsSpriteAtlasName);
  for (Sprite* sprite : bgSprites) sprite->SetColor(costsCoins ? ColorLogic::TopShopRent : ColorLogic::TopShopPurchase);
  ImageLoader::Load(this, MediaProvider::GetZazUrazUrl(item->imageSmall), itemTexture, ImageLoader::SetActive);

  // Clears the rows first, since an item without a definition, or a kind without some statistic,
  // leaves rows unset below.
  for (TopShopCompareRow* row : rows) row->Set(std::nullopt, "–");
  if (item->itemType == ItemType::Ball) {
    SetBallStats(*item);
  } else {
    SetClubStats(*item);
  }
}

void TopShopItemCompare::SetBallStats(const Item& ball) {
  const auto def = EquipmentDefRepository::Find<BallSetDef>(ball.gameObjectId);
  if (!def) return;
  rows[Precision]->Set(def->inventoryDisplay.distance);
  rows[Forgiveness]->Set(def->inventoryDisplay.durability);
  rows[Spin]->Set(def->inventoryDisplay.spin);
  rows[MeterSpeed]->Set(def->inventoryDisplay.feel);
}

template <class Stats>
void TopShopItemCompare::SetSharedClubStats(const Stats& stats) {
  rows[Precision]->Set(stats.precision);
  rows[Forgiveness]->Set(stats.forgiveness);
  rows[Spin]->Set(stats.spin);
  rows[MeterSpeed]->Set(stats.meterSpeed);
  rows[Trajectory]->Set(std::nullopt, LocalizationLogic::TrajectoryString(stats.trajectory));
}

void TopShopItemCompare::SetClubStats(const Item& item) {
  const auto* club = dynamic_cast<const Item::Club*>(&item);
  // A bundle takes its values from the set definition, even if it is a club object.
  if (club && item.itemType != ItemType::Bundle) {
    // Text that doesn't parse as a number gives no value: the row still shows a distance but takes
    // no part in the comparison.
    const auto yards = FromText<float>(club->distance);
    rows[Distance]->Set(yards ? std::optional(UnitHelper::YardsInMainUnit(*yards)) : std::nullopt,
                        UnitHelper::GetDistanceAvg(club->distance));
    SetSharedClubStats(*club);
  } else if (const auto set = EquipmentDefRepository::FindClubSet(item.name)) {
    rows[Distance]->Set(std::nullopt, UnitHelper::GetDistanceAvg(set->distance));
    SetSharedClubStats(set->inventoryDisplay);
  }
}

void TopShopItemCompare::Destroyed() { ImageLoader::Remove(this); }

// The title of each row; a row without one is left out.
static std::array<const char*, TopShopItemCompare::RowCount> ComparedRows(const Item& item) {
  // The places follow TopShopItemCompare::Row, so a ball's distance title stands in the place of
  // Precision.
  if (item.itemType == ItemType::Ball) {
    return {nullptr, "Equipment.Distance", "Equipment.Durability", "Equipment.Spin", "Equipment.MeterSpeed", nullptr};
  }
  if (ItemLogic::IsPutter(&item)) {
    return {nullptr, "Equipment.Precision", "Equipment.Forgiveness", nullptr, "Equipment.MeterSpeed", nullptr};
  }
  return {"Equipment.Distance", "Equipment.Precision",  "Equipment.Forgiveness",
          "Equipment.Spin",     "Equipment.MeterSpeed", "Equipment.Trajectory"};
}

void TopShopCompareEntry::Init(const std::shared_ptr<Item>& first, const std::shared_ptr<Item>& second) {
  leftSide->Init(first);
  rightSide->Init(second);
  // Taken from the first item alone, so both items have to be of the same kind for the titles to
  // fit.
  const auto titles = ComparedRows(*first);
  for (std::size_t row = 0; row < titles.size(); ++row) {
    TopShopCompareRow &left = *leftSide->rows[row], &right = *rightSide->rows[row];
    left.CompareWith(right);
    right.CompareWith(left);
    left.gameObject->SetActive(titles[row] != nullptr);
    right.gameObject->SetActive(titles[row] != nullptr);
    rowTitles[row]->gameObject->SetActive(titles[row] != nullptr);
    if (titles[row]) rowTitles[row]->SetText(StringTable::GetExpandedString(titles[row]));
  }
}

/*
 * Builds the choices in the checkout for each kind of item: styles, lofts and putter strengths for
 * clubs, colour and sleeves for balls, sizes for packs, and figures with card progress for
 * apparel. Fill() creates the controls from the shared shop data, and the base class supplies the
 * style icons and selectedEntry. Later clicks arrive through SelectionChange() and LoftChange(),
 * which only refresh the parts that depend on the choice.
 */
#include "shop/store/checkout/choices/CheckOutItemEntries.h"

#include "avatar/ApparelItem.h"
#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "engine/ui/templates/Template.h"
#include "play/texts/UnitHelper.h"
#include "shop/catalogue/Item.h"
#include "shop/equipment/ItemLogic.h"
#include "shop/gear/GearLogic.h"
#include "shop/store/TopShopData.h"
#include "shop/store/TopShopLogic.h"
#include "shop/store/card/DestroyEntries.h"
#include "shop/store/card/ItemTexts.h"
#include "shop/store/card/TopShopItemCoreEntry.h"
#include "shop/store/checkout/choices/TopShopClubLoftEntry.h"
#include "ui/look/ColorLogic.h"

void TopShopCheckOutClubEntry::Fill() {
  CreateStyles(styleGrid);
  // CreateStyles() has set selectedEntry by now, even for an item without options, so the first
  // display can use the same path as a click.
  SelectionChange(*selectedEntry->ChoosenItem());
}

void TopShopCheckOutClubEntry::SelectionChange(const Item& item) {
  selectionLabel->SetText(ItemTexts::Translate(item.color));
  // Runs before the lofts are created because it clears infoLabel and unlockLabel, which
  // LoftChange() also writes. Called after a loft change, it would wipe the loft's texts.
  ShowPutterSelection(item);
  CreateLofts();
}

// Converts a putter's strengths from feet to the player's unit: "5, 10, 20 ft".
static std::string InPlayersUnit(const std::string& strengths) {
  std::vector<std::string> shown;
  std::string unit;
  for (const std::string& strength : Split(strengths, ",")) {
    // A part that isn't a number is shown as a distance of 0 rather than dropped.
    const float feet = FromText<float>(Trim(strength)).value_or(0);
    shown.push_back(UnitHelper::GetRoundedDistanceFromFeet(feet, true));
    // Each pass overwrites the unit, so the one of the last strength is printed once for the whole
    // list.
    unit = UnitHelper::GetUnitsFromFeet(feet, true);
  }
  return Join(shown, ", ") + " " + unit;
}

void TopShopCheckOutClubEntry::ShowPutterSelection(const Item& item) {
  // An item counts as a putter if it has any strengths listed.
  const bool isPutter = !item.strengthGroup.empty();
  std::string strengths = isPutter ? InPlayersUnit(item.strengthGroup) : "";
  putterSection->SetActive(isPutter);
  putterSelectionLabel->SetText(strengths);
  // The label above keeps the plain list; only the sentence below gets the ampersand. "5, 10, 20
  // ft" becomes "5, 10 & 20 ft", and a single strength has no comma and stays as it is.
  if (const std::size_t last = strengths.rfind(','); last != std::string::npos) strengths.replace(last, 1, " &");
  infoLabel->SetText(isPutter ? StringTable::GetFormattedString("TopShop.PowerIncrementMessage", item.name, strengths)
                              : "");
  unlockLabel->SetText("");
}

void TopShopCheckOutClubEntry::CreateLofts() {
  // The old lofts belong to the previous style and have to go before the new ones are put into the
  // same grid.
  DestroyEntries(allLofts);
  allLofts = TopShopClubLoftEntry::CreateAll(*shopData, loftGrid, locks);
  loftSection->SetActive(!allLofts.empty());
}

void TopShopCheckOutClubEntry::LoftChange(const TopShopClubLoftEntry& loft) {
  const Item& wedge = *loft.groupItem.item;
  const std::string number = ItemTexts::LoftNumber(wedge);
  loftSelectionLabel->SetText(number + "°");
  // The loft number is part of the key, so each loft on sale needs its own string: 56 looks up
  // "TopShop.LoftInfo.56".
  infoLabel->SetText(StringTable::GetExpandedString("TopShop.LoftInfo." + number));
  unlockLabel->SetText(TopShopLogic::ItemWithinLevelLimits(wedge)
                           ? ""
                           : StringTable::GetFormattedString("courselUnlocks", ToText(wedge.minimumLevel)));
}

void TopShopCheckOutBallEntry::Fill() {
  constexpr std::int32_t mostSleeves = 99;
  CreateStyles(styleGrid);
  selectionLabel->SetText(ItemTexts::Translate(selectedEntry->ChoosenItem()->color));
  const std::int32_t stock = shopData->selectedItem->itemsRemaining;  // 0: unlimited
  // Subscribe before the next line: setting the maximum also sets the quantity to 1, and that
  // event fills ballsLabel for the first time.
  quantityAmountEntry->OnQuantityChanged.Add(this, &TopShopCheckOutBallEntry::CountBalls);
  // A stock of 12 allows 12 sleeves, a stock of 250 allows 99, and a stock of 0 allows 99 as well.
  quantityAmountEntry->InitWithMaxAmount(stock < 1 ? mostSleeves : std::min(stock, mostSleeves));
}

void TopShopCheckOutBallEntry::CountBalls(std::int32_t sleeves) {
  ballsLabel->SetText(
      StringTable::GetFormattedString("Checkout.Balls", ToText(sleeves * ItemLogic::BallsInASleeve, "N0")));
}

void TopShopCheckOutBallEntry::SelectionChange(const Item& item) {
  selectionLabel->SetText(ItemTexts::Translate(item.color));
  // The count starts again at 1 for another colour. ballsLabel follows through the quantity event,
  // which is not raised if the count is 1 already.
  quantityAmountEntry->ResetQuantity();
}

// Types without a case get the heading for a duration, so a new snack type that is sold by number
// needs a case here.
static const char* PackHeadingKey(SnackType type) {
  switch (type) {
    case SnackType::MeterBoost:
    case SnackType::CountryClubTicket:
    case SnackType::SlowMeter:
    case SnackType::CountryClubCourse:
    case SnackType::ZuzuBallEffects: return "Generic.Quantity";
    case SnackType::LevelUp: return "Generic.Level";
    default: return "Tournaments.Duration:";
  }
}

void TopShopCheckOutPackEntry::Fill() {
  const auto* snack = dynamic_cast<const Item::Snack*>(shopData->selectedItem.get());
  // An item that isn't a snack gets None and thus the duration heading.
  const SnackType type = snack ? snack->snackType : SnackType::None;
  const auto& options = shopData->purchaseItem->itemGroupItems;
  selectionLabel->SetText(options.empty() ? "" : StringTable::GetExpandedString(PackHeadingKey(type)));
  for (std::size_t i = 0; i < options.size(); ++i) {
    const auto entry = Instantiate<TopShopQuantityEntry>(TopShopQuantityEntry::templateName, quantityGrid);
    entry->gameObject->name = "Entry_" + ToText(i + 1);
    if (type == SnackType::ZuzuBallEffects) {
      entry->InitBallEffect(options[i]);
    } else {
      entry->Init(options[i]);
    }
    entry->toggle->Set(shopData->IsChosen(options[i]), Toggle::Notify::No);
  }
}

// Returns nothing when no further level can be bought with cards. This also keeps the divisor in
// ShowGearProgress() at 1 or more.
static std::optional<std::int32_t> CardsForNextLevel(const ApparelItem& piece) {
  if (!piece.upgradeCost || piece.upgradeCost->cardCost < 1) return std::nullopt;
  return piece.upgradeCost->cardCost;
}

void TopShopApparelCheckOutEntry::Fill() {
  const auto item = shopData->selectedItem;
  genderLabel->gameObject->SetActive(!ContainsIgnoringCase(item->name, "Pack"));
  limitedSection->SetActive(item->isLimitedApparelItem);
  // Other apparel gets one icon and neither stock nor card progress.
  if (!item->isLimitedApparelItem) return CreateOnlyStyle(styleGrid);

  countLabel->SetText(ToText(item->itemsRemaining));
  const ApparelItem piece(item->pathName, "");
  ShowGearProgress(piece.cardCount, CardsForNextLevel(piece));
  const auto addFigure = [&](const std::string& url) {
    const auto view = Instantiate<TopShopItemVariationsEntry>(TopShopItemVariationsEntry::templateName, styleGrid);
    view->InitApparel(item, url);
    return view;
  };
  // Both figures show the same item with different pictures; the male one starts switched on.
  addFigure(GearLogic::TextureUrlMale(*item))->toggle->Set(true, Toggle::Notify::No);
  addFigure(GearLogic::TextureUrlFemale(*item));
}

// Without a number of cards to reach, the piece is at its highest level.
void TopShopApparelCheckOutEntry::ShowGearProgress(std::int32_t cards, std::optional<std::int32_t> cardsNeeded) {
  // The casts avoid integer division: 3 of 10 cards gives 0.3, not 0.
  for (ProgressBar* bar : progressBars) bar->SetValue(cardsNeeded ? float(cards) / float(*cardsNeeded) : 1);
  progressLabel->SetText(cardsNeeded ? ToText(cards) + "/" + ToText(*cardsNeeded)
                                     : StringTable::GetExpandedString("Equipment.Maxed"));
  if (!cardsNeeded) progressFill->SetColor(ColorLogic::GreenMaxedApparel);
}

// Adds the new card to the count it reads, so call it once per purchase and while that count
// doesn't include the card yet. With 3 of 10 cards it shows "4/10" and sets the bars to 0.4.
bool TopShopApparelCheckOutEntry::IncrementGearProgress(const Item& item) {
  const ApparelItem piece(item.pathName, "");
  purchaseFeedbackLabel->SetText("+1 " + item.name);
  ShowGearProgress(piece.cardCount + 1, CardsForNextLevel(piece));
  const bool isMaxed = GearLogic::IsMaxedItem(piece.cardCount + 1);
  // Replaces the text that ShowGearProgress() has just set, since the new card may complete the
  // piece while a card cost is still listed.
  if (isMaxed) progressLabel->SetText(ToUpper(StringTable::GetExpandedString("Equipment.Maxed")));
  return isMaxed;
}

/*
 * Builds the prize table of a level: one line per place, with cells for what the prize holds.
 * ShootoutsPrizeLines::Init checks the distribution and its ball, then creates a line per prize
 * and hands it the cells that GetCells has put together. Bad data is reported to the visitor, so
 * the caller has to look at the visitor afterwards. Later, UpdateComponent passes the tapped cell
 * to the cells, which open or close their name popups. Init appends to the grid and clears
 * nothing, so it's meant to run once per table.
 */
#include "events/shootouts/prizes/ShootoutsPrizeLines.h"

#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "engine/ui/templates/Template.h"
#include "events/shootouts/flow/ShootoutsComponentVisitor.h"
#include "events/shootouts/model/ShootoutsModel.h"
#include "net/api/events/GetShootoutPrizesRequest.h"
#include "shop/equipment/BallSetDef.h"
#include "shop/equipment/EquipmentDefRepository.h"

using Archetype = ShootoutsButton::ArchetypeType;
using CellData = ShootoutsPrizeCell::CellData;
using FailId = ShootoutsComponentVisitor::FailId;

// ---- A cell
void ShootoutsPrizeCell::Init(const CellData& data) {
  name = data.name;
  gameItemId = data.reward.code;
  ShowReward(data.reward, RewardLook::Style::Amount);
  label->SetText(data.text);
  shootoutsButton->SetArchetype(Archetype::LandingPrizePopupInfo);
  detailButton->SetArchetype(data.detailCard);
  // Invalid means there is no card to open, so the button is hidden.
  detailButton->gameObject->SetActive(data.detailCard != Archetype::Invalid);
  shootoutsPrizesInfoPopup->gameObject->SetActive(false);
}
void ShootoutsPrizeCell::UpdateComponent(const ShootoutsPrizeCell* highlightedCell) {
  // At most one cell matches, so opening one popup closes the others; null matches none and closes
  // them all. Passing the same cell again restarts its popup's time.
  if (highlightedCell == this) {
    shootoutsPrizesInfoPopup->Init(name);
  } else {
    shootoutsPrizesInfoPopup->gameObject->SetActive(false);
  }
}

// ---- A line
void ShootoutsPrizeLine::Init(std::int32_t place, const ShootoutsBadgeLogic::BadgeData& badgeData,
                              const std::vector<CellData>& cellData) {
  rank->SetText(ToText(place));
  badge->Init(badgeData);
  for (const CellData& data : cellData) Instantiate(cellTemplate, table)->Init(data);
}

// ---- The table
static std::vector<CellData> ItemCells(ShootoutsComponentVisitor& visitor, const std::vector<Reward>& items) {
  // Counted before the loop, since whether a gear item is shown depends on the others: a single
  // one gets a cell, but with two or more all of them are left out.
  const auto gear = std::ranges::count(items, Reward::Type::AddGear, &Reward::type);
  std::vector<CellData> cells;
  for (const Reward& item : items) {
    if (item.quantity <= 0 || (gear > 1 && item.type == Reward::Type::AddGear)) continue;  // a set has its own picture
    if (!EquipmentDefRepository::Find(item.code)) {
      visitor.Fail(FailId::InvalidShootoutPrizeData, "Can't find definition for " + item.code);
      // Stops at the first unknown code. The cells before it are still returned, so the failure
      // shows only in the visitor.
      break;
    }
    const bool isSold = item.type == Reward::Type::AddItem;
    cells.push_back({.text = ToText(item.quantity, "N0") + "x",
                     .reward = ItemInboxAttachment::Of(item),
                     .name = item.GetDisplayName(),
                     .detailCard = isSold ? Archetype::LandingPrizeDetailCard : Archetype::Invalid});
  }
  return cells;
}
std::vector<CellData> ShootoutsPrizeLines::GetCells(ShootoutsComponentVisitor& visitor, const ShootoutPrize& prize,
                                                    const std::string& prizeBallId) {
  std::vector<CellData> cells;
  // An amount below 1 gives no cell. The detail card isn't given and stays Invalid, so credits and
  // coins have no detail button.
  const auto addBalance = [&](std::int32_t amount, AttachmentType type, const char* nameKey) {
    if (amount < 1) return;
    cells.push_back({StringHelper::GetCommaDelimitedNumber(std::int64_t(amount)),
                     {type, "", amount},
                     StringTable::GetString(nameKey)});
  };
  // The order of these steps is the order on screen: credits, coins, items, ball.
  addBalance(prize.credits, AttachmentType::AddCredits, "Generic.Credits");
  addBalance(prize.coins, AttachmentType::AddCoins, "Generic.Coins");
  std::ranges::move(ItemCells(visitor, prize.items), std::back_inserter(cells));
  if (prize.ballCount >= 1) {
    cells.push_back({ToText(prize.ballCount, "N0") + "x",
                     {AttachmentType::AddItem, prizeBallId, prize.ballCount},
                     EquipmentDefRepository::GetEquipmentItemName(prizeBallId),
                     Archetype::LandingPrizeBallDetailCard});
  }
  return cells;
}

void ShootoutsPrizeLines::Init(ShootoutsComponentVisitor& visitor, const ShootoutsModel& model,
                               const ShootoutData::Section& section) {
  const auto* distribution = model.FindDistribution(section);
  if (!distribution || distribution->prizes.empty()) {
    return visitor.Fail(FailId::InvalidShootoutPrizeData, "Can't find distribution for " + section.prizeDistributionId);
  }
  // Checked once here because GetCells uses the ball's id for a name and a detail card without a
  // check of its own.
  if (!EquipmentDefRepository::Find<BallSetDef>(distribution->prizeBallId)) {
    return visitor.Fail(FailId::InvalidShootoutPrizeData, "Can't find def for ball " + distribution->prizeBallId);
  }
  constexpr Color asInTemplate{1, 0, 1, 1};
  std::int32_t place = 0;  // counted here: the prizes' own ranks are ignored
  for (const ShootoutPrize& prize : distribution->prizes) {
    const auto line = Instantiate(lineTemplate, grid);
    // Chosen before the increment: place 0 is dark and becomes rank 1, place 1 is light and
    // becomes rank 2.
    const char* color = place % 2 == 0 ? "PrizeLines_Dark" : "PrizeLines_Light";
    ++place;
    line->Init(
        place,
        ShootoutsBadgeLogic::GetFinalistBadgeFromShootoutData(model.activeShootoutData->shootout, section, place),
        GetCells(visitor, prize, distribution->prizeBallId));
    // The line keeps its template's colour if the model has none for it or gives exactly magenta
    // (1, 0, 1, 1).
    const auto themed = model.FindDynamicColor(color);
    if (themed && *themed != asInTemplate) line->ChangeColor(*themed);
  }
}
void ShootoutsPrizeLines::UpdateComponent(const ShootoutsPrizeCell* highlightedCell) {
  for (ShootoutsPrizeCell* cell : gameObject->FindAllInChildren<ShootoutsPrizeCell>(GameObject::Search::All)) {
    cell->UpdateComponent(highlightedCell);
  }
}

/*
 * Fills the list of prizes from top to bottom: the panel has one row per prize, and a row has one
 * entry per apparel pack. Rows are kept and reused between updates, while the apparel entries
 * inside a row are rebuilt each time. A pack that can't be found is reported through the visitor
 * that is passed down to the entries.
 */
#include "events/shootouts/prizes/ShootoutsLandingPrize.h"

#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/ui/templates/Template.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/gear/GearItemDef.h"

PANEL(CreateShootoutsLandingPrize, ShootoutsLandingPrize, "Shootouts/Landing/ShootoutsLandingPrize", BaseWidth)

void ShootoutsLandingPrizeApparelEntry::Init(ShootoutsComponentVisitor& visitor, const std::string& gearPackId,
                                             std::int32_t quantity) {
  const auto pack = EquipmentDefRepository::Find<GearPackDef>(gearPackId);
  if (!pack) {
    return visitor.Fail(ShootoutsComponentVisitor::FailId::InvalidShootoutPrizeData, "Missing gear " + gearPackId);
  }
  ImageLoader::Load(this, MediaProvider::GetZazUrazUrl(pack->zazUrazData.imagePrize), texture);
  quantityLabel->SetText(ToText(quantity, "N0"));
}

void ShootoutsLandingPrizeEntry::Init(ShootoutsComponentVisitor& visitor, const ShootoutPrize& prize) {
  rankLabel->SetText(ToText(prize.rank));
  creditsLabel->SetText(StringHelper::GetCommaDelimitedNumber(std::int64_t(prize.credits)));
  coinsLabel->SetText(StringHelper::GetCommaDelimitedNumber(std::int64_t(prize.coins)));
  ballsLabel->SetText(ToText(prize.ballCount, "N0"));
  // The row may have shown another prize before. Clearing the list as well drops the references to
  // the destroyed entries.
  for (const auto& entry : apparelEntries) entry->gameObject->Destroy();
  apparelEntries.clear();
  for (const Reward& item : prize.items) {
    // Other kinds of reward get no entry.
    if (item.type != Reward::Type::AddApparelPack) continue;
    const auto entry = apparelEntries.emplace_back(Instantiate(apparelEntryTemplate, apparelGrid));
    entry->gameObject->Add<ShootoutsLandingPrizeEntryItem>()->Init(visitor, item.code);
    entry->Init(visitor, item.code, item.quantity);
  }
}

void ShootoutsLandingPrize::UpdateComponent(ShootoutsComponentVisitor& visitor,
                                            const std::vector<ShootoutPrize>& prizes) {
  // Rows are never removed, so a row's index always fits its template. Going from 3 prizes to 5
  // adds row 3 as odd and row 4 as even.
  while (entries.size() < prizes.size()) {
    entries.push_back(Instantiate(entries.size() % 2 == 0 ? evenTemplate : oddTemplate, grid));
  }
  for (std::size_t i = 0; i < entries.size(); ++i) {
    // With 5 rows and 2 prizes, rows 2 to 4 are hidden and keep their old content.
    entries[i]->gameObject->SetActive(i < prizes.size());
    if (i < prizes.size()) entries[i]->Init(visitor, prizes[i]);
  }
}

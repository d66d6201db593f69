/*
 * Turns the table from TournamentPayouts into widgets. Init first shows or hides the sections to
 * suit the table, then creates one entry for each line and each item of goods. It adds entries
 * without removing earlier ones, so it should run once for each instance.
 */
#include "tournaments/prizes/TournamentPrizeManager.h"

#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "engine/ui/templates/Template.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/prizes/TournamentPayouts.h"

void TournamentPrizeManager::Init(EventCalendarType type, const TournamentData& data) {
  // Has to outlive the next call, which reads the details through a plain pointer.
  const auto details = TournamentLogic::GetCountryClubExtendedTournamentData(data.id);
  const auto table = TournamentPayouts::PrizesOf(type, data, details.get(), PlayerLogic::CurrentPlayer()->tier);
  // HasPrizes reads this state back, so it must follow the table.
  noPrizes->SetActive(table.IsEmpty());
  prizeListParent->SetActive(!table.lines.empty());
  goodsParent->SetActive(!table.goods.empty());
  prizeDrawLabel->SetActive(data.payoutType == TournamentPrizeMethod::Sweepstakes);
  totalParent->SetActive(table.total.has_value());
  totalPrizeLabel->SetText(table.total.value_or(""));

  const bool paysCredits = !data.isGiftPrize;  // otherwise the amounts are the goods' value
  totalMark->SetActive(paysCredits);
  for (const auto& line : table.lines) {
    const auto entry = Instantiate(rankingEntryPrefab, prizeGrid);
    entry->rankLabel->SetText(line.place);
    entry->payoutLabel->SetText(ToText(line.amount, "N0"));
    entry->creditMark->SetActive(paysCredits);
  }
  for (const auto& goods : table.goods) Instantiate(singlePrizePrefab, specialPrizeTable)->Init(*goods);
}

void TournamentPrizeManager::SinglePrizeEntry::Init(const TournamentPhysicalGoodsPrizeData& prize) {
  headerLabel->SetText(prize.name);
  bodyLabel->SetText(prize.description);
  // With no photo address nothing is loaded, and the image stays as it is in the prefab.
  if (!prize.photoUrl.empty()) ImageLoader::Load(this, MediaProvider::GetPrizeUrl(prize.photoUrl), image);
}

/*
 * Fills one row for a finished tournament. The two kinds of records keep the id, the player counts
 * and the entry state in different fields, so PastOf first brings either kind into one Past value.
 * Init then writes that value and the fields of the base record into the labels.
 */
#include "tournaments/lists/TournamentResultEntry.h"

#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/lists/TournamentFacts.h"

using LocalizationLogic::TierItemToLocalizedString;

namespace {
struct Past {
  std::string id, players;
  Tier tier = Tier::Default;
  std::optional<Tier> entryTier;
  bool isEntered = false;
};
Past PastOf(const BaseTournamentData& tournament) {
  if (const auto* readyGo = TournamentFacts::AsReadyGo(tournament)) {
    return {ToText(readyGo->shortId), ToText(readyGo->currentPlayers) + " / " + ToText(readyGo->maxPlayers),
            readyGo->tier, readyGo->playerEntryTier, readyGo->isPlayerEntered};
  }
  // A cast to a reference throws std::bad_cast if the record is of another type, so a record that
  // isn't ready-go must be a TournamentDataExpanded. Its player count stays empty.
  const auto& calendar = dynamic_cast<const TournamentDataExpanded&>(tournament);
  return {calendar.followerId, "", calendar.tier, calendar.playerEntryTier, calendar.isPlayerEntered};
}
}  // namespace

void TournamentResultEntry::Init(const std::shared_ptr<BaseTournamentData>& to) {
  tournament = to;
  const Past past = PastOf(*tournament);
  entredParent->SetActive(past.isEntered);
  idLabel->SetText(past.id.empty() ? "" : "# " + past.id);
  dateLabel->SetText(TournamentLogic::SetDate(tournament->endDate));
  typeLabel->SetText(StringTable::GetString(tournament->type == TournamentType::StrokePlay ? "Game.StrokePlay"
                                                                                           : "Game.ClosestToTheHole"));
  nameLabel->SetText(tournament->name);
  // Players who entered see the tier they entered in, or the text of Tier::None if none is
  // recorded. Others see the tier of the tournament itself.
  tierLabel->SetText(TierItemToLocalizedString(past.isEntered ? past.entryTier.value_or(Tier::None) : past.tier));
  entryFeeLabel->SetText(tournament->entryFee ? TournamentFacts::EntryFee(*tournament)
                                              : StringTable::GetString("FREE"));
  entryFeeCoinSprite->SetActive(tournament->entryFee != 0);
  playersLabel->SetText(past.players);
}

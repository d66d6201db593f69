/*
 * Fills the featured area from a promotion and the tournament it points to. The promotion supplies
 * the id and the picture, and its target is the key to the loaded tournament record, which
 * supplies the rest. The status is set from that record first and can be replaced later through
 * SetTournamentStatus.
 */
#include "tournaments/lists/FeaturedTournament.h"

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "shop/promotions/PromoAsset.h"
#include "state/player/PlayerLogic.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/lists/TournamentFacts.h"

// Prefers the purse in credits. Without one, it takes the prizes of the player's tier from the
// detailed record, or 0 if there is no such record.
static std::int64_t Payout(const TournamentDataExpanded& tournament) {
  if (const auto purse = TournamentFacts::Purse(tournament)) return *purse;
  const auto full = TournamentLogic::GetTournamentDetails(tournament.id);
  return full ? TournamentFacts::PayoutFor(*full, PlayerLogic::CurrentPlayer()->tier) : 0;
}

void FeaturedTournament::Init(const PromoAsset& promo) {
  // Set before the lookup, so it names the promotion even if its target has no record.
  id = promo.id;
  ImageLoader::Load(this, MediaProvider::GetPromoUrl(promo.assetUrl), tournamentTexture, ImageLoader::SetActive);
  const auto found = TournamentLogic::tournamentDetailsDataMap->find(promo.target);
  if (found == TournamentLogic::tournamentDetailsDataMap->end()) return;

  const TournamentDataExpanded& tournament = *found->second;
  SetTournamentStatus(tournament.status);
  nameLabel->SetText(tournament.name);
  endDateSection->SetActive(tournament.endDate.has_value());
  endDateLabel->SetText(
      StringTable::GetFormattedString("Tournaments.Details.EndsOn.DynamicDate", TournamentFacts::EndDate(tournament)));
  // Both the round and its course can be missing; the type is then None.
  const Round* round = TournamentFacts::CurrentRound(tournament);
  const auto courseType = round && round->course ? round->course->courseType : CourseOffer::CourseType::None;
  if (courseType == CourseOffer::CourseType::SkillChallenge) {
    typeLabel->SetText(StringTable::GetString("Game.ClosestToTheHole"));
  } else if (courseType == CourseOffer::CourseType::StrokePlay) {
    typeLabel->SetText(StringTable::GetString("Game.StrokePlay"));
  }
  entryFeeLabel->SetText(TournamentFacts::EntryFee(tournament));
  feeCoin->SetActive(tournament.entryFee != 0);
  payoutLabel->SetText(ToText(Payout(tournament), "N0"));
  icons->Init(tournament);
}

void FeaturedTournament::SetTournamentStatus(PlayerTournamentStatus status) {
  // Only a player who could still enter sees the sign-up text.
  const bool canEnter = status == PlayerTournamentStatus::NotEntered;
  buttonLabel->SetText(StringTable::GetString(canEnter ? "TournamentDetailsPanel.SignUp" : "Generic.PlayNow"));
}

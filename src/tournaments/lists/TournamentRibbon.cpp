/*
 * Chooses the text and colours of a card's ribbon from the status of a tournament and the reason
 * for that status. InTable and InEventCalendar each treat some statuses in their own way and leave
 * the rest to Usual. The played status needs the most care: FindDetails looks for a record with
 * rounds, and PlayedByRounds uses it to choose between the plain text, a round number and an
 * invitation to play again. Nothing is stored here, so a ribbon must be asked for again after the
 * status changes.
 */
#include "tournaments/lists/TournamentRibbon.h"

#include "core/strings/ZuzuStrings.h"
#include "engine/data/Conversion.h"
#include "tournaments/TournamentLogic.h"
#include "tournaments/lists/TournamentFacts.h"
#include "ui/look/ColorLogic.h"

using Ribbon = TournamentRibbon;
using Status = PlayerTournamentStatus;
using Reason = PlayerTournamentStatusReason;
using StringTable::GetString;

static Ribbon Closed(const std::string& text) { return {text, ColorLogic::VelmoraBlack, true}; }

static std::optional<Ribbon> SpotsLeft(const ReadyGoTournamentData& tournament, int fewSpots) {
  const int free = tournament.maxPlayers - tournament.currentPlayers;
  // With fewSpots 5 and 100 places, 90 players leave 10 spots and give no ribbon, while 97 players
  // give one that starts with "3". A single spot takes the singular text, and 0 takes the plural.
  if (free > fewSpots) return std::nullopt;
  return Ribbon{ToText(free) + " " + (free == 1 ? ZuzuStrings::SpotLeft() : ZuzuStrings::SpotsLeft()),
                ColorLogic::Crimson};
}

static bool HasPostedScore(Reason reason) {
  return reason == Reason::EnteredActiveUnlimitedPlayRoundScorePosted || reason == Reason::QPUnlimitedScorePosted;
}

static std::shared_ptr<TournamentDataExpanded> FindDetails(const BaseTournamentData& tournament) {
  const auto& records = *TournamentLogic::tournamentDetailsDataMap;
  const auto found = records.find(tournament.id);
  // Ready-go tournaments give null even if the map has their id, so callers handle them without
  // round details.
  return found == records.end() || TournamentFacts::AsReadyGo(tournament) ? nullptr : found->second;
}

// ---- Both kinds of cards
static std::optional<Ribbon> Usual(const BaseTournamentData& tournament) {
  const std::string message = ZuzuStrings::GetTournamentStatusMessage(tournament.status);
  switch (tournament.status) {
    case Status::Entered: return Ribbon{message, ColorLogic::Gold, false, ColorLogic::VelmoraBlack};
    case Status::NeedsToPlay:
      // The status is the same before and after a first score in an unlimited round. Only the
      // reason tells them apart.
      if (HasPostedScore(tournament.reason)) return Ribbon{GetString("playAgain"), ColorLogic::Blue};
      return Ribbon{message, ColorLogic::Crimson};
    case Status::Played: return Ribbon{message, ColorLogic::Blue};
    case Status::MissedCut:
    case Status::Disqualified:
    case Status::Over:
    case Status::Forfeited: return Closed(message);
    default: return std::nullopt;
  }
}

std::optional<Ribbon> Ribbon::InTable(const BaseTournamentData& tournament, int fewSpots) {
  switch (tournament.status) {
    case Status::NotEligible:
    case Status::NotEnteredReadyGoOpen:
      // Both statuses count as closed unless the reason is that the tournament hasn't started.
      // That case gets an open blue ribbon.
      if (tournament.reason != Reason::NotEnteredNotStarted)
        return Closed(ZuzuStrings::TournamentStatusMessageNotEligible());
      return Ribbon{GetString("Tournaments.StartingSoon"), ColorLogic::UIBlue};
    case Status::NotEntered:
      // Club tournaments are checked before ready-go ones, so a tournament found in the club data
      // never shows its free spots. An empty id skips the lookup.
      if (!tournament.id.empty() && TournamentLogic::GetCountryClubTournamentData(tournament.id))
        return Ribbon{ZuzuStrings::TournamentStatusMessageNotEntered(), ColorLogic::RibbonGrey};
      if (const auto* readyGo = TournamentFacts::AsReadyGo(tournament)) return SpotsLeft(*readyGo, fewSpots);
      return std::nullopt;
    case Status::Played:
      if (const auto details = FindDetails(tournament);
          details && tournament.reason == Reason::EnteredActiveUnlimitedPlayRoundScorePosted) {
        const Round* round = TournamentFacts::CurrentRound(*details);
        if (round && round->playType == TournamentRoundType::Unlimited)
          return Ribbon{GetString("playAgain"), ColorLogic::Blue};
      }
      return Usual(tournament);
    default: return Usual(tournament);
  }
}

// ---- Event calendar, with more detail about played rounds
static Ribbon PlayedByRounds(const TournamentDataExpanded& details, Reason reason, const Ribbon& played) {
  // If currentRound is 3 of 4 rounds, `current` is 2 and `place` below is 1. If currentRound is 0
  // or 1, both are 0.
  const int current = std::max(details.currentRound - 1, 0), count = int(details.rounds.size());
  if (count == 0) return played;
  // The clamp keeps the index inside the list. It needs at least one round, which the return above
  // ensures.
  const std::size_t place = count == 1 ? 0 : std::size_t(std::clamp(current - 1, 0, count - 1));
  const bool isSingle = details.rounds[place].playType == TournamentRoundType::Single;
  const bool isUnlimited = details.rounds[place].playType == TournamentRoundType::Unlimited;
  const bool isSequenced = count > 1 && details.tournamentMode == TournamentMode::Sequenced;
  if (count == 1 && isUnlimited) return {GetString("playAgain"), played.color};
  if (!isSingle && !isUnlimited && !isSequenced) return played;

  // A missed cut closes the ribbon whatever the round type. A completed tournament keeps the plain
  // text for single or sequenced rounds, while other unlimited rounds go on to the checks below.
  switch (reason) {
    case Reason::EnteredMissedCutTourneyNotOver:
    case Reason::EnteredMissedCutTourneyOver:
    case Reason::EnteredMissedCutFollowerTourneyTourneyNotOver:
      return Closed(ZuzuStrings::TournamentStatusMessageMissedCut());
    case Reason::EnteredCompletedTourneyWithNoPlayoffNotOver:
    case Reason::EnteredCompletedPlayoffTourneyNotOver:
    case Reason::EnteredCompletedTourneyOver:
    case Reason::EnteredCompletedTourneyReadyGoWithNoPlayoffNotOver:
      if (isSingle || isSequenced) return played;
      break;
    default: break;
  }
  // With 4 rounds, a currentRound of 5 makes `current` 4, so the plain text stays. A currentRound
  // of 3 makes it 2, and single or sequenced rounds then show "playRound" with the number 2.
  if (count == 1 || current >= count) return played;
  if (isSingle || isSequenced) return {StringTable::GetFormattedString("playRound", ToText(current)), played.color};
  return {GetString("playAgain"), played.color};
}

std::optional<Ribbon> Ribbon::InEventCalendar(const BaseTournamentData& tournament, Tier playerTier, int fewSpots) {
  const auto* readyGo = TournamentFacts::AsReadyGo(tournament);
  // Tier::Default and Tier::None set no requirement. The comparison below relies on the enum
  // listing lower tiers first.
  const bool asksForTier = readyGo && readyGo->tier != Tier::Default && readyGo->tier != Tier::None;
  // This check comes before the switch, so a tier that is too low outweighs the status.
  if (asksForTier && playerTier < readyGo->tier) return Closed(ZuzuStrings::TournamentStatusMessageNotEligible());

  switch (tournament.status) {
    case Status::NotEligible:
    case Status::NotEnteredReadyGoOpen: return Closed(ZuzuStrings::TournamentStatusMessageNotEligible());
    case Status::NotEntered: return readyGo ? SpotsLeft(*readyGo, fewSpots) : std::nullopt;
    case Status::NeedsToQualify: return Ribbon{GetString("needsToQualify"), ColorLogic::Crimson};
    case Status::Played: {
      // Usual returns a ribbon for Status::Played in every case, which this dereference relies on.
      // Keep that true when changing Usual.
      const Ribbon played = *Usual(tournament);
      const auto details = FindDetails(tournament);
      if (!details) return played;
      const bool isOver = tournament.reason == Reason::EnteredCompletedPlayoffTourneyNotOver ||
                          tournament.reason == Reason::EnteredCompletedTourneyOver;
      // Only stroke play that isn't over is described by rounds. Other played tournaments with
      // details get the same ribbon as in the table.
      if (tournament.type == TournamentType::StrokePlay && !isOver)
        return PlayedByRounds(*details, tournament.reason, played);
      return InTable(tournament, fewSpots);
    }
    default: return Usual(tournament);
  }
}

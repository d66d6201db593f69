/*
 * Declares the replies to tournament requests, which add either one shared record or a list of
 * them to the common router result.
 */
#pragma once
#include "net/transport/router/CallRouterRequest.h"
#include "tournaments/ReadyGoTournamentData.h"
#include "tournaments/TournamentData.h"

struct TournamentResult : CallRouterResult {
  std::shared_ptr<TournamentData> tournamentData;
  void Fields(XmlFields& f);
};

struct TournamentExpandedResult : CallRouterResult {
  /* A list, although the member has the same name as the single record in TournamentResult. */
  std::vector<std::shared_ptr<TournamentDataExpanded>> tournamentData;
  void Fields(XmlFields& f);
};

struct CountryClubTournamentResult : CallRouterResult {
  std::vector<std::shared_ptr<CountryClubTournamentData>> countryClubTournamentData;
  void Fields(XmlFields& f);
};

struct ReadyGoTournamentResult : CallRouterResult {
  std::vector<std::shared_ptr<ReadyGoTournamentData>> readyGoTournamentData;
  void Fields(XmlFields& f);
};

struct BracketTournamentResult : CallRouterResult {
  std::vector<std::shared_ptr<BracketTournamentData>> bracketTournamentData;
  void Fields(XmlFields& f);
};

/*
 * Reads a result that sets the winner beside the player. Values come from child elements, not
 * attributes as in the game server's answers, and the names shorten Tournament to Tourney.
 */
#include "net/api/tournaments/GetTournamentResultsRequest.h"

void PlayerTournamentResult::Fields(XmlFields& f) {
  f.Element("TourneyID", tournamentId);
  f.Element("TourneyName", tournamentName);
  f.Element("TourneyImage", tournamentImage);
  f.Element("WinnerID", winnerId);
  f.Element("WinnerName", winnerName);
  f.Element("WinnerImage", winnerImage);
  f.Element("WinnerPosition", winnerPosition);
  f.Element("WinnerScore", winnerScore);
  f.Element("WinnerPayout", winnerPayout);
  f.Element("PlayerID", playerId);
  f.Element("PlayerName", playerName);
  f.Element("PlayerImage", playerImage);
  f.Element("PlayerPosition", playerPosition);
  f.Element("PlayerScore", playerScore);
  f.Element("PlayerPayout", playerPayout);
}

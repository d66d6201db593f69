/*
 * Reads the results of finished games and head-to-head challenges from XML, including the nested
 * lists of players, and adds the main values to the breadcrumbs. The nested records have Fields
 * methods of their own, which describe a single "e" element of their list.
 */
#include "net/events/GameEndEvents.h"

#include "engine/data/Format.h"

void GameEndEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  // Read as the enumerator's number and not its name, so 2 becomes Forfeit; reordering
  // GameResultReason would change how events are understood.
  f.Attribute("ResultReason", AsNumber{resultReason});
  f.Attribute("Winner", winner);
  f.Attribute("WinnerUsername", winnerUsername);
  f.Attribute("Stake", stake);
  f.Attribute("Fee", fee);
  f.Attribute("Purse", purse);
  f.List("Result", "e", results);
}

void GameEndEvent::GameResultData::Fields(XmlFields& f) {
  f.Attribute("ActorNum", actorNum);
  f.Attribute("UserId", userId);
  f.Attribute("TeamId", teamId);
  f.Attribute("Score", score);
  f.Attribute("SkinsWon", skinsWon);
}

std::string GameEndEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" resultReason={0}, stake={1}, winActorNum={2}, winnerUserName={3}",
                                            {resultReason, stake, winner, winnerUsername});
}

void HeadToHeadChallengeEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("GameId", gameId);
  f.Attribute("FirstPlayerUserId", firstPlayerUserId);
  f.Attribute("SecondPlayerUserId", secondPlayerUserId);
  f.Attribute("WinnerUserId", winnerUserId);
  f.Attribute("StakePerPlayer", stakePerPlayer);
  f.Attribute("CoinsWon", coinsWon);
  // Both lists use "e" elements, and each list's record type decides what is read from them.
  f.List("WinnersArray", "e", winnersArray);
  f.List("CoinsWonArray", "e", coinsWonArray);
}

void HeadToHeadChallengeEvent::Winner::Fields(XmlFields& f) { f.Attribute("UserId", userId); }

void HeadToHeadChallengeEvent::PlayerCoins::Fields(XmlFields& f) {
  f.Attribute("UserId", userId);
  f.Attribute("Coins", coins);
}

std::string HeadToHeadChallengeEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" gameId={0}, WinnerUserId={1}", {gameId, winnerUserId});
}

/*
 * Ties the members of the venue's events to their names in the server's XML, and gives the events
 * short texts for the breadcrumb log. An event's Fields handles the BaseEvent part first and then
 * its own attributes and lists; nested records have a Fields of their own without a base part. The
 * quoted names belong to the wire format and often differ from the members, as BonusShot does from
 * bonusShotIndex, so renaming a member must leave its string alone.
 */
#include "venue/VelmoraEvents.h"

#include "engine/data/Format.h"
#include "net/records/WireForms.h"

void VelmoraGameRules::Fields(XmlFields& f) {
  f.Attribute("WindSpeed", windSpeed);
  f.Attribute("WindSpeedVar", windSpeedVar);
  f.Attribute("WindSpeedJit", windSpeedJit);
  f.Attribute("WindDirection", windDirection);
  f.Attribute("WindDirectionVar", windDirectionVar);
  f.Attribute("WindDirectionJit", windDirectionJit);
  f.Attribute("MaxShots", maxShots);
  f.Attribute("BonusShot", bonusShotIndex);
  f.Attribute("BonusShotPoints", bonusShotPoints);
  f.List("BonusTargets", "e", bonusTargets);
}

void VelmoraGameRules::BonusTarget::Fields(XmlFields& f) {
  f.Attribute("ShotNumber", shotNumber);
  f.Attribute("TargetId", targetId);
}

void VelmoraGamePendingEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("GameId", gameId);
  f.Attribute("TotalSecondsToStart", totalSecondsToStart);
  // The time stamp travels as milliseconds since 1970, while the countdown beside it is in
  // seconds; one minute is 60000 in the first and 60 in the second.
  f.Attribute("UtcNow", UnixMilliseconds{utcNow});
}

void VelmoraStartEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("GameId", gameId);
  f.Attribute("UtcNow", UnixMilliseconds{utcNow});
  f.List("Players", "e", players);
  // The rules get the event's own field set, so wind and shot attributes stand beside GameId and
  // not in a nested element.
  rules.Fields(f);
}

void VelmoraStartEvent::StartingPlayer::Fields(XmlFields& f) {
  f.Attribute("UserId", userId);
  f.Attribute("Active", active);
}

void VelmoraJoinEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("GameId", gameId);
  f.Attribute("UserId", userId);
  f.Attribute("Username", username);
  f.Attribute("State", playerState);
  f.Attribute("GSActorNr", gsActorNr);
  // This member is optional, and its absence has a meaning: HandleGameJoin then leaves the start
  // time and state alone.
  f.Attribute("TotalSecondsToStart", totalSecondsToStart);
  f.Attribute("UtcNow", UnixMilliseconds{utcNow});
}

void VelmoraGameEndEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("WinnerActorNr", winnerActorNr);
  f.Attribute("WinnerUsername", winnerUsername);
  f.Attribute("UtcNow", UnixMilliseconds{utcNow});
  f.List("Players", "e", results);
}

void VelmoraGameEndEvent::GameResultData::Fields(XmlFields& f) {
  f.Attribute("UserId", userId);
  // The score is text here; HandleGameComplete turns it into a number.
  f.Attribute("Score", score);
  f.Attribute("Rank", rank);
  f.Attribute("CoinsEarned", coinsEarned);
  f.Attribute("CoinsEarnedWeek", coinsEarnedWeek);
}

void VelmoraPlayerDataEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.List("PlayerColors", "e", data);
}

void VelmoraPlayerDataEvent::PlayerData::Fields(XmlFields& f) {
  f.Attribute("UserId", userId);
  f.Attribute("Color", colorIndex);
}

void VelmoraRejoinGameEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("GameId", gameId);
  // Despite the name on the wire this is a duration, not a point in time: HandleGameRejoin adds it
  // to utcTimeNow, so 120 means two minutes after the stamp.
  f.Attribute("UtcSecondsToEnd", timeTillEndOfGame);
  f.Attribute("TotalSecondsToStart", totalSecondsToStart);
  // The stamp is called UtcTimeNow here, but UtcNow in the pending, start, join and end events.
  f.Attribute("UtcTimeNow", UnixMilliseconds{utcTimeNow});
  f.List("PlayerScores", "e", playerShotSessions);
  f.List("PlayerColors", "e", data);
  rules.Fields(f);
}

void VelmoraRejoinGameEvent::Shot::Fields(XmlFields& f) {
  f.Attribute("Number", number);
  f.Attribute("Score", score);
}

void VelmoraRejoinGameEvent::ShotSession::Fields(XmlFields& f) {
  f.Attribute("UserId", userId);
  f.List("Shots", "e", shots);
}

void VelmoraJoinActiveGameEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("GameId", gameId);
  f.Attribute("UtcSecondsToEnd", timeTillEndOfGame);
  // The same type of list as in the rejoin event, but there it is called PlayerScores.
  f.List("PlayerShots", "e", playerShotSessions);
  // Just the bonus targets are listed, not the full rules, so this event brings no wind and no
  // number of shots.
  f.List("BonusTargets", "e", bonusTargets);
}

void VelmoraWaitingForPlayersEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("GameId", gameId);
}

void VelmoraGameModeratorChangedEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("UserId", userId);
}

std::string VelmoraGamePendingEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" totSecsToStart={0}, gameId={1}", {totalSecondsToStart, gameId});
}
std::string VelmoraStartEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" gameid={0}", {gameId});
}
std::string VelmoraJoinEvent::ToBreadcrumb() const {
  // A missing countdown is written as empty text, which keeps it apart from a countdown of 0.
  return BaseEvent::ToBreadcrumb() +
         Format(" actorNum={0}, userid={1}  gameid={2}, state={3}, secsToStart={4}",
                {gsActorNr, userId, gameId, playerState,
                 totalSecondsToStart ? std::to_string(*totalSecondsToStart) : std::string()});
}
std::string VelmoraGameEndEvent::ToBreadcrumb() const {
  // The text names the winner alone; the players' results are left out.
  return BaseEvent::ToBreadcrumb() + Format(" winnerActorNum={0}, winnerUsername={1}", {winnerActorNr, winnerUsername});
}
std::string VelmoraRejoinGameEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" gameid={0}", {gameId});
}
std::string VelmoraJoinActiveGameEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" gameId={0}", {gameId});
}
std::string VelmoraWaitingForPlayersEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" gameid={0}", {gameId});
}
std::string VelmoraGameModeratorChangedEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" userId={0}", {userId});
}

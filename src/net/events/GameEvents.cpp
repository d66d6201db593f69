/*
 * Fills match events from incoming XML and describes them as one line of text for error reports.
 * An event's Fields passes the same XmlFields to its base classes and then names its own
 * attributes, while ToBreadcrumb starts with the base text and adds its own values behind it.
 * Lists that are packed into one attribute are taken apart by callbacks. The parameters of a shot
 * setup can also be written back to XML, so their reading and writing code must stay in step.
 */
#include "net/events/GameEvents.h"

#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/data/XmlWriter.h"
#include "engine/web/WebForm.h"

// The base call is qualified because a plain Fields(f) would call this override again without end.
// The other events follow the same pattern.
void ShotLoadCompleteEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("ActorNum", actorNumber);
  f.Attribute("UserId", userId);
}

void FirstTurnEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("ActorNum", actorNum);
  f.Attribute("GameId", gameId);
  f.Attribute("UserId", userId);
}

// Both base classes get the same XmlFields, so the values of the session update are read from the
// same place as the event's own.
void ShotLoadTimeoutEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  GameSessionUpdateData::Fields(f);
  // A callback is needed because one text holds several numbers: "12;15" becomes 12 and 15. They
  // are appended, so the list must be empty beforehand to hold just the actors of this message.
  f.Attribute("ActorNums", [this](const std::string& text) {
    for (const std::string& piece : Split(text, ";")) {
      // emplace_back adds a zero and returns a reference to it, which ReadText then fills. The
      // first piece that can't be read ends the loop, and the callback reports that with false.
      if (!ReadText(piece, actorNums.emplace_back())) return false;
    }
    return true;
  });
  // Splitting into texts has no failure to report, so this callback returns nothing. The
  // assignment replaces an older list, while the numbers above are appended.
  f.Attribute("UserIds", [this](const std::string& text) { userIds = Split(text, ";"); });
}

void ShotTimeoutEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  GameSessionUpdateData::Fields(f);
  f.Attribute("UserId", userId);
  f.Attribute("PenaltyShot", penaltyShot);
  f.Attribute("RemainingTries", remainingTries);
  f.Attribute("DistanceToPin", distanceToPin);
  f.Attribute("LastCompletedShotFinishSurface", lastCompletedShotFinishSurface);
}

// ShotTimeoutEvent::Fields already covers the base event, the session update and the shot values.
// Calling those bases here again would read them twice.
void HitBallTimeoutEvent::Fields(XmlFields& f) {
  ShotTimeoutEvent::Fields(f);
  f.Attribute("ActorNum", actorNum);
}

void PlayerOutOfGameEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  GameSessionUpdateData::Fields(f);
  f.Attribute("ActorNum", actorNum);
  f.Attribute("UserId", userId);
  f.Attribute("ResultReason", AsNumber{resultReason});
}

void PickUpBallEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  GameSessionUpdateData::Fields(f);
  f.Attribute("UserId", userId);
}

void ResumableGameEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("GameMode", AsNumber{gameMode});
  f.Attribute("GameStateId", gameStateId);
  f.Attribute("Name", name);
  f.Attribute("Type", type);
}

void DropRequestEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("UserId", userId);
  f.Attribute("DropId", dropId);
  f.Attribute("ResponderUserId", responderUserId);
}

void DropResponseEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("GameId", gameId);
  f.Attribute("IsAccepted", isAccepted);
}

void GameStateTransitEvent::Fields(XmlFields& f) {
  BaseEvent::Fields(f);
  f.Attribute("StateId", stateId);
  // The state stays raw text here and StateType() converts it on request, so a word that the enum
  // lacks does not stop the reading.
  f.Attribute("StateType", stateTypeString);
}

// The values come from the data record that BaseDataEvent holds. Format fills the placeholders by
// position, {0} with the first value of the list, so text and list must be changed together.
std::string ShotGimmeEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" actorNum={0}, holeComplete={1}, gameComplete={2}",
                                            {data.nextUserActorNum, data.isHoleComplete, data.isGameComplete});
}
std::string ShotLoadCompleteEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" userId={0}, actorNum={1}", {userId, actorNumber});
}
std::string FirstTurnEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" actorNum={0}, gameId={1}, userId={2}", {actorNum, gameId, userId});
}
// The next actor and the completion flags are inherited. They show in the breadcrumb how the
// timeout moved the game on.
std::string HitBallTimeoutEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() +
         Format(" actorNum={0}, userId={1}, nextActorNum = {2}, HoleComplete={3} GameComplete={4}",
                {actorNum, userId, nextUserActorNum, isHoleComplete, isGameComplete});
}
std::string PlayerOutOfGameEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() +
         Format(" userId={0}, actorNum={1}, reason={2}, nextActor={3}, holeComplete={4}, gameComplete={5}",
                {userId, actorNum, resultReason, nextUserActorNum, isHoleComplete, isGameComplete});
}
std::string PickUpBallEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" userId={0}, nextActorNum={1}, holeComplete={2}, gameComplete={3}",
                                            {userId, nextUserActorNum, isHoleComplete, isGameComplete});
}
std::string ResumableGameEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() +
         Format(" mode={0}, stateId={1}, name={2}, type={3}", {gameMode, gameStateId, name, type});
}
std::string DropRequestEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() +
         Format(" userid={0}, dropid={1}, responderuserid={2}", {userId, dropId, responderUserId});
}
std::string DropResponseEvent::ToBreadcrumb() const {
  return BaseEvent::ToBreadcrumb() + Format(" gameid={0}, isAccepted={1}", {gameId, isAccepted});
}

// For the actors 12 and 15 this adds " actorNums=12|15". The user ids are left out.
std::string ShotLoadTimeoutEvent::ToBreadcrumb() const {
  std::vector<std::string> numbers;
  for (const std::int32_t number : actorNums) numbers.push_back(std::to_string(number));
  return BaseEvent::ToBreadcrumb() + " actorNums=" + Join(numbers, "|");
}

// Searches from the front and returns the first match, or nullptr if no entry has the id. The
// pointer leads into the given vector, so it is valid only until that vector is changed or
// destroyed. Hole and total scores can share the search because both have a userId.
template <class T>
static const T* FindByUserId(const std::vector<T>& all, const std::string& id) {
  for (const T& one : all) {
    if (one.userId == id) return &one;
  }
  return nullptr;
}
const HoleScore* ShotTimeoutEvent::FindHoleScoreByUserId(const std::string& id) const {
  return FindByUserId(holeScores, id);
}
const TotalScore* ShotTimeoutEvent::FindTotalScoreByUserId(const std::string& id) const {
  return FindByUserId(totalScores, id);
}

void BroadcastShotSetupEvent::Fields(XmlFields& f) {
  // The required names are checked before the event or its parameters are filled.
  RequireFields(f, {"Channel", "ActorNr", "SPARAMS"});
  BaseEvent::Fields(f);
  // The attribute holds a whole XML text in URL-escaped form, so it must be unescaped before it
  // can be parsed: "%3C" has to become the opening bracket of a tag first.
  f.Attribute("SPARAMS", [this](const std::string& text) { parameters = ParseXml<Parameters>(UnescapeUrl(text)); });
}

// These names must match the ones in Write, because the text written by one client is read here by
// another.
void BroadcastShotSetupEvent::Parameters::Fields(XmlFields& f) {
  f.Attribute("aimXPos", aimPos.x);
  f.Attribute("aimYPos", aimPos.y);
  f.Attribute("aimZPos", aimPos.z);
  f.Attribute("startXPos", startPos.x);
  f.Attribute("startYPos", startPos.y);
  f.Attribute("startZPos", startPos.z);
  f.Attribute("clubId", clubId);
  f.Attribute("drawFade", drawFade);
  f.Attribute("flagstick", flagstick);
  f.Attribute("playerName", playerName);
  f.Attribute("stance", stance);
  f.Attribute("swingMeter", swingMeter);
  f.Attribute("swingType", swingType);
}
// Encodes first and escapes second, the reverse of what BroadcastShotSetupEvent::Fields does with
// the received text.
std::string BroadcastShotSetupEvent::Parameters::ToText() const { return EscapeUrl(Encode(*this)); }
// A value added here also needs a line in Parameters::Fields, or the receiving client will not
// pick it up.
void BroadcastShotSetupEvent::Parameters::Write(XmlWriter& w) const {
  w.Attribute("aimXPos", aimPos.x);
  w.Attribute("aimYPos", aimPos.y);
  w.Attribute("aimZPos", aimPos.z);
  w.Attribute("startXPos", startPos.x);
  w.Attribute("startYPos", startPos.y);
  w.Attribute("startZPos", startPos.z);
  w.Attribute("clubId", clubId);
  w.Attribute("drawFade", drawFade);
  w.Attribute("flagstick", flagstick);
  w.Attribute("playerName", playerName);
  w.Attribute("stance", stance);
  w.Attribute("swingMeter", swingMeter);
  w.Attribute("swingType", swingType);
}

#include <string>

#include "common/Xml.h"
#include "game/Answers.h"
#include "play/Party.h"
#include "rooms/Tidings.h"

// What players of one game tell and ask each other.

namespace {

enum TalkEvent { kDropRequest = 113, kDropResponse = 114, kHoleConceded = 121, kPuttConceded = 122, kChat = 151 };

bool Is(const pugi::xml_node& response, const char* operation) {
  return response.attribute("Operation").value() == std::string(operation);
}

void TellOthers(GameCall& call, int code, const Fields& attributes) {
  Room* room = FindRoom(call);
  if (!room) throw GameError{kNotFound, "the player is in no game with others"};
  const auto event = MakeEvent(code, room->FindActor(call.actorSession)->number);
  for (const auto& [name, value] : attributes) Set(event.first_child(), name, value);
  for (Player* player : room->ActivePlayers()) {
    if (player != call.player) Tell(*player, event);
  }
}

}  // namespace

void AskToDrop(GameCall& call, pugi::xml_node) {
  TellOthers(call, kDropRequest, {{"UserId", call.player->userId}, {"DropId", RandomId()}});
}

void AnswerDrop(GameCall& call, pugi::xml_node) {
  TellOthers(call, kDropResponse, {{"GameId", call.Parameter("GameId")}, {"IsAccepted", call.Parameter("isAccepted")}});
}

void SendGameChatMessage(GameCall& call, pugi::xml_node response) {
  TellOthers(call, kChat, {{"SN", call.player->username}, {"MC", call.Parameter("Message")}});
  Set(response, "Message", call.Parameter("Message"));
}

// A conceded putt counts as made. Who concedes the hole needs a stroke more than the other, and it is over for both.
void Concede(GameCall& call, pugi::xml_node response) {
  Round& own = RoundOf(call);
  Player& receiver = call.OtherPlayer("ConcedeReceiverUserId");
  if (!receiver.round || receiver.round->gameId != own.gameId) throw GameError{kNotFound, "not in this game"};
  Round& other = *receiver.round;
  const bool isHole = Is(response, "ConcedeHole");
  if (!other.Card().isComplete) ++other.Card().strokes;
  other.Card().isComplete = true;
  if (isHole) {
    own.Card().strokes = other.Card().strokes + 1;
    own.Card().isComplete = true;
  }
  pugi::xml_document result;
  auto conceded = result.append_child("response");
  Set(conceded, "ConcederUserId", call.player->userId);
  Set(conceded, "ConcedeReceiverUserId", receiver.userId);
  EndTurn(call, other, conceded);
  ShareTurn(call, own, isHole ? kHoleConceded : kPuttConceded, conceded, Audience::Everybody);
}

#include "common/Codes.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "rooms/Tidings.h"

void SendGameChatMessage(GameCall& call, pugi::xml_node response) {
  Room* room = FindRoom(call);
  if (!room) throw GameError{kNotFound, "the player is in no game with others"};
  const Actor& speaker = *room->FindActor(call.actorSession);
  const auto event = MakeEvent(kChat, speaker.number);
  Set(event.first_child(), "SN", call.player->username);
  Set(event.first_child(), "MC", call.Parameter("Message"));
  TellOthers(*room, speaker, event);
  Set(response, "Message", call.Parameter("Message"));
}

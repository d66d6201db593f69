#include "common/Codes.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "rooms/Tidings.h"

namespace localserver {

void SendGameChatMessage(GameCall& call, pugi::xml_node response) {
  const auto [room, speaker] = PlaceOf(call);
  const auto event = MakeEvent(kChat, speaker.number);
  Set(event.first_child(), "SN", call.player->username);
  Set(event.first_child(), "MC", call.Parameter("Message"));
  TellOthers(room, speaker, event);
  Set(response, "Message", call.Parameter("Message"));
}

}  // namespace localserver

#include "play/SwingDevices.h"

#include "common/Codes.h"
#include "common/Definitions.h"
#include "common/Xml.h"
#include "game/Answers.h"

namespace localserver {

void RequireDeviceSession(const GameCall& call, const std::string& device) {
  if (device.empty() || device == "0") return;
  const auto session = call.player->deviceSessions.find(device);
  if (session == call.player->deviceSessions.end() || session->second != call.Parameter("SwingDeviceSessionId")) {
    throw GameError{kNoDeviceSession, "the session of the swing device isn't known"};
  }
}

void StartSwingDeviceSession(GameCall& call, pugi::xml_node response) {
  std::string& session = call.player->deviceSessions[call.Parameter("SwingDeviceType")];
  if (session.empty()) session = RandomId();
  Set(response, "SwingDeviceSessionId", session);
}
void EndSwingDeviceSession(GameCall& call, pugi::xml_node) {
  call.player->deviceSessions.erase(call.Parameter("SwingDeviceType"));
}

int StrokesOfAutoPutt(const World& world, double feet) {
  const auto& app = Definitions(world.data / "media/app.xml");
  for (const auto offer : app.child("app").child("gameplayVars").child("skyTrakAutoPutt").children()) {
    const double distance = offer.attribute("distance").as_double();
    if (distance >= feet || distance == -1) return offer.attribute("strokes").as_int(1);
  }
  throw GameError{kNotFound, "the ball lies too far away"};
}

}  // namespace localserver

/*
 * Sends a shot with its swing values packed into one parameter. The values are joined into plain
 * text, encrypted with RC4 under the game's id, and written as hex. The shot type picks the server
 * operation and is also part of the text.
 */
#include "net/api/game/EncryptedHitBallRequest.h"

#include "engine/data/Digest.h"
#include "engine/data/RC4.h"
#include "engine/data/Text.h"
#include "net/transport/game/RequestParameters.h"

// Types without a case of their own use the ordinary operation.
static const char* OperationOf(EncryptedHitBallRequest::ShotType type) {
  using ShotType = EncryptedHitBallRequest::ShotType;
  switch (type) {
    case ShotType::SkyTrak: return "HitBallSTE";
    case ShotType::Velmora: return "HitBallVelmoraE";
    case ShotType::Preview: return "ShotPreview";
    default: return "HitBallE";
  }
}
EncryptedHitBallRequest::EncryptedHitBallRequest(ShotType shotType)
    : GameServerRequest(OperationOf(shotType)), shotType(shotType) {}

// The 29 values carry no names, so the server can tell them apart only by place; keep their order
// and number.
std::string EncryptedHitBallRequest::GetPlainSwingParams() const {
  const auto flag = [](bool on) { return std::string(on ? "1" : "0"); };
  return Join({ToText(startPos.x),
               ToText(startPos.y),
               ToText(startPos.z),
               ToText(aimPos.x),
               ToText(aimPos.y),
               ToText(aimPos.z),
               clubId,
               ToText(power),
               ToText(accuracy),
               accuracyRegion,
               swingType,
               ToText(stancePercent),
               ToText(spinX),
               ToText(spinY),
               holeId,
               ToText(drawFade),
               pinId,
               cameraCoverageId,
               ToText(startSurfaceDepth),
               flag(isFlagstickVisible),
               ToText(holeNumber),
               ToText(mulligan),
               flag(useSlowMeter),
               NameOf(shotType),
               ToText(launchSpeed),
               ToText(launchAngleVert),
               ToText(launchAngleHorz),
               ToText(launchBackSpin),
               ToText(launchSideSpin)},
              "&");
}
// RC4 gives bytes that may not be text, so hex makes them fit a parameter.
std::string EncryptedHitBallRequest::GetEncryptedSwingParams() const {
  return ToHex(RC4(gameId, 0).Encrypt(GetPlainSwingParams()));
}
// gameId is the key too, so set it before sending.
void EncryptedHitBallRequest::AddRequestParameters(RequestParameters& parameters) const {
  parameters.Add("p", GetEncryptedSwingParams());
  parameters.Add("GameId", gameId);
}

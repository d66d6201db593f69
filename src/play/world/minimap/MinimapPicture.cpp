/*
 * Shows the picture of a hole or green and places markers on it from world positions in feet.
 * CreateMarkers builds the nested parents that UpdateMap later turns, scales and shifts, so it has
 * to come first. After that the order is UpdateMode, UpdateMap and then the position updates,
 * because UpdateMap reads the stored mode and sets the scale and turn that each marker cancels for
 * itself. Once markers exist, LateUpdate follows the ball, aim and pin, hides what falls outside
 * the picture and redraws the aim line.
 */
#include "play/world/minimap/MinimapPicture.h"

#include "core/util/MathHelper.h"
#include "engine/draw/Texture.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/Template.h"
#include "play/shot/ShotParameters.h"
#include "play/world/HoleSession.h"
#include "play/world/course/HoleData.h"
#include "play/world/minimap/DashedLine.h"
#include "play/world/minimap/MinimapCamera.h"
#include "play/world/objects/RenderObjectController.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/PlayerHoleSession.h"
#include "state/player/Player.h"
#include "tutorial/state/FTEMode.h"

// A turn about z, the axis that points out of the screen; positive angles run counterclockwise.
static Quaternion TurnOnScreen(float degrees) { return Transform::FromEulerAngles({0, 0, degrees}); }

MinimapPicture::Mode MinimapPicture::GetMapMode() {
  // VelMora is tested first, so the pictures of such a game's hole are never asked for.
  if (GameLogic::IsVelMoraGame()) return Mode::VelMora;
  if (GetTextureForMode(Mode::Green) && GameLogic::IsOnGreen(true)) return Mode::Green;
  return GetTextureForMode(Mode::Fairway) ? Mode::Fairway : Mode::None;
}

Texture* MinimapPicture::GetTextureForMode(Mode mode) {
  const HoleData* hole = GameLogic::HasGameSession() ? GameLogic::Game().activeHoleData.get() : nullptr;
  // Modes without a picture give null, which GetMapMode uses to pass over a green or fairway that
  // has none.
  if (!hole || (mode != Mode::Green && mode != Mode::Fairway)) return nullptr;
  return mode == Mode::Green ? hole->greenMiniMapTexture : hole->fairwayMiniMapTexture;
}

void MinimapPicture::UpdateMode(Mode to) {
  mode = to;
  // Only None switches these off; the camera icons' parent isn't touched here.
  map->SetActive(mode != Mode::None);
  objects->SetActive(mode != Mode::None);
}

bool MinimapPicture::Shows(Mode wanted) const {
  // The mode alone isn't enough: on the next hole it may still be Fairway while the picture is the
  // old one.
  return mode == wanted && mapTexture->Texture() == GetTextureForMode(wanted);
}

void MinimapPicture::CreateMarkers() {
  // A position in feet passes through objectsT's shift, objectsS's scale and objectsR's turn.
  // camerasS is a separate branch that gets the same scale but not that turn.
  objectsR = GameObject::Create("objectsR", objects);
  objectsS = GameObject::Create("objectsS", objectsR);
  objectsT = GameObject::Create("objectsT", objectsS);
  camerasS = GameObject::Create("camerasS", cameraMapParent);

  aimLine = GameObject::Create("map_aim_line", objectsT)->Add<DashedLine>();
  aimLine->SetPivot(Pivot::Left);
  aimLine->SetHeight(3);
  aimLine->SetDepth(4);
  mapPin = Instantiate(pinPrefab, objectsT);
  mapBall = Instantiate(ballPrefab, objectsT);
  mapAim = Instantiate(aimPrefab, objectsT);
  if (GameLogic::IsMultiplayer()) mapBall->SetDepth(5);

  for (const auto& session : GameLogic::Game().playerGameSessions) {
    const Ref<Widget> marker = Instantiate(avatarPrefab, objectsT);
    // The other players' markers are red and get their own depth; the local player's keeps the
    // look of the prefab.
    if (session != GameLogic::LocalMultiplayerSession()) {
      marker->SetColor({1, 0, 0, 1});
      marker->SetDepth(9);
    }
    avatarSprites.push_back({session->player->userId, marker});
  }
}

const MinimapPicture::MiniMapAsset* MinimapPicture::UpdateMap() {
  // A null result means that nothing was changed, so the last picture and layout are still in
  // place.
  if (mode == Mode::None || mode == Mode::VelMora) return nullptr;
  const auto hole = GameLogic::Game().ActiveHoleSession();
  const auto* asset = hole && hole->coverageIncludeDef
                          ? hole->coverageIncludeDef->miniMap.GetMiniMapAsset(mode == Mode::Green ? "Green" : "Fairway")
                          : nullptr;
  if (!asset) return nullptr;
  // Copied into the picture, so later marker updates don't depend on the hole's data.
  mapAsset = *asset;
  feetPerPixel = mapAsset.tabletFeetPerPixel != 0 ? mapAsset.tabletFeetPerPixel : mapAsset.feetPerPixel;
  // Zero, negative and NaN scales all become 1, which keeps 1 / feetPerPixel finite.
  if (!(feetPerPixel > 0)) feetPerPixel = 1;
  inverseObjectRotation = TurnOnScreen(mapAsset.objRot);

  mapTexture->SetTexture(GetTextureForMode(mode));
  if (const Texture* picture = mapTexture->Texture()) mapTexture->SetSize(picture->Width(), picture->Height());
  mapTexture->MoveFromPlace({-mapAsset.pivotX, mapAsset.pivotY});
  map->transform.SetLocalRotation(TurnOnScreen(-mapAsset.mapRot));

  // At 0.25 feet per pixel each foot covers 4 pixels, and a marker scaled by 0.25 under this
  // parent comes out at its own size.
  const Vector3 pixelsPerFoot(1 / feetPerPixel, 1 / feetPerPixel, 1);
  objectsR->transform.SetLocalRotation(TurnOnScreen(-mapAsset.objRot));
  objectsS->transform.SetLocalScale(pixelsPerFoot);
  camerasS->transform.SetLocalScale(pixelsPerFoot);
  objectsT->transform.SetLocalPosition(mapAsset.feetPerPixel * Vector3(mapAsset.objXPos, -mapAsset.objYPos, 0));
  // Points at the member, so the next successful call overwrites what the caller sees.
  return &mapAsset;
}

// Whether the map has a pixel there that isn't transparent.
bool MinimapPicture::IsOnMap(const Vector3& world) const {
  const Picture* pixels = mapTexture->Texture() ? mapTexture->Texture()->Pixels() : nullptr;
  // A picture whose pixels can't be read counts as clear everywhere, which hides every marker.
  if (!pixels) return false;
  const Vector3 local = mapTexture->gameObject->transform.InverseTransformPoint(world);
  const Vector2 fromTopLeft(local.x, -local.y);
  // Contains has to be tested first, as it keeps the pixel lookup inside the picture.
  return Rect::FromSize({0, 0}, {pixels->Width(), pixels->Height()}).Contains(fromTopLeft) &&
         pixels->At(int(fromTopLeft.x), int(fromTopLeft.y)).a > 0;
}

// A marker keeps its size and stays upright on a scaled or turned map. Outside the map it is hidden.
void MinimapPicture::SetGamePosition(Widget& marker, const Vector3& position) const {
  Transform& transform = marker.gameObject->transform;
  // World y is the height above the ground and has no place on a map seen from above.
  transform.SetLocalPosition({position.x, position.z, 0});
  transform.SetLocalRotation(inverseObjectRotation);
  transform.SetLocalScale({feetPerPixel, feetPerPixel, 1});
  marker.SetAlpha(IsOnMap(transform.Position()) ? 1 : 0);
}

void MinimapPicture::LateUpdate() {
  // Without CreateMarkers the marker references below would be empty.
  if (!HasMarkers() || !GameLogic::HasGameSession()) return;
  UpdateObjectPositions();
  for (const MapAvatarSprite& avatar : avatarSprites) {
    // Avatars move only in UpdateAvatarPositions; here just their visibility is tested again, in
    // case the map has moved under them.
    avatar.sprite->SetAlpha(IsOnMap(avatar.sprite->gameObject->transform.Position()) ? 1 : 0);
  }
  UpdateAimLine();
}

void MinimapPicture::UpdateObjectPositions() {
  const RenderObjectController* world = RenderObjectController::Instance();
  if (!world) return;
  if (world->ball) SetGamePosition(*mapBall, world->ball->transform.LocalPosition());
  if (world->aim)
    SetGamePosition(*mapAim, FTEStatusManager::CurrentMode() == FTEStatusManager::FTEMode::Driving
                                 ? fteAimPanelPos
                                 : world->aim->transform.LocalPosition());
  if (world->pin) SetGamePosition(*mapPin, world->pin->transform.LocalPosition());
}

void MinimapPicture::UpdateAvatarPositions() {
  const GameSession& game = GameLogic::Game();
  for (const MapAvatarSprite& avatar : avatarSprites) {
    const auto session = game.FindPlayerGameSessionByPlayerId(avatar.userId);
    // A player who can't be found keeps the marker's last position and state.
    if (!session) continue;
    SetGamePosition(*avatar.sprite, MathHelper::JexToEnginePosition(session->shotParameters->startPos));
    avatar.sprite->gameObject->SetActive(!session->isForfeited && !game.CurrentHoleOf(*session).isComplete);
  }
  mapAim->gameObject->SetActive(GameLogic::IsLocalPlayerActive());
}

// The line from the ball to the edge of the aim's ring is shown only during shot setup.
void MinimapPicture::UpdateAimLine() const {
  const RenderObjectController* world = RenderObjectController::Instance();
  const Vector3 from = mapBall->gameObject->transform.LocalPosition();
  const Vector3 way = mapAim->gameObject->transform.LocalPosition() - from;
  // Alpha carries the result of the on-map test, so both ends have to be on the picture for the
  // line to show.
  const bool isShown = world && world->isShotSetupActive && mapAim->gameObject->IsActive() && mapAim->Alpha() > 0 &&
                       mapBall->Alpha() > 0;
  aimLine->gameObject->SetActive(isShown);
  if (!isShown) return;
  // The length is in pixels and stops at the aim's edge: 60 feet at 0.5 feet per pixel are 120,
  // less 20 for an aim 40 wide, leaves 100. It never drops below 0.
  aimLine->SetWidth(std::max(int(glm::length(way) / feetPerPixel) - mapAim->Width() / 2, 0));
  Transform& transform = aimLine->gameObject->transform;
  transform.SetLocalPosition(from);
  // atan2 keeps the right quadrant and copes with an aim straight above the ball: a way of (0, 5)
  // gives 90 degrees.
  transform.SetLocalRotation(TurnOnScreen(glm::degrees(std::atan2(way.y, way.x))));
  transform.SetLocalScale({feetPerPixel, feetPerPixel, 1});
}

Ref<MinimapCameraIcon> MinimapPicture::CreateCameraIcon(const CoverageDef& view, const std::string& name,
                                                        int number) const {
  constexpr float feetPerAnchorStep = 5;
  const CoverageDef::CameraPos& place = view.cameraPos;
  // An override is placed on the branch without the objects' turn, other cameras among the
  // markers; the label is turned back only for the latter.
  const Ref<MinimapCameraIcon> icon = Instantiate(cameraPrefab, place.forceMapOverride ? camerasS : objectsT);
  icon->gameObject->name = name;
  icon->camLabel->SetText(std::to_string(number));
  icon->worldPos = place.EnginePosition();
  icon->rotationObject->transform.SetLocalRotation(place.SpriteRotation(mapAsset.mapRot));

  // Override steps are 5 feet each, so (4, 6) becomes (20, 30) feet and, with y flipped, lies at
  // (20, -30).
  const Vector2 feet = place.forceMapOverride ? *place.forceMapOverride * feetPerAnchorStep : Vector2(place.position);
  icon->gameObject->transform.SetLocalPosition({feet.x, -feet.y, 0});
  icon->scaleObject->transform.SetLocalScale({feetPerPixel, feetPerPixel, 1});
  if (!place.forceMapOverride) icon->camLabel->gameObject->transform.SetLocalRotation(inverseObjectRotation);
  icon->SelectCamera(false);
  return icon;
}

Vector3 MinimapPicture::AvatarMapPosition() const {
  // The first session's avatar, or the map object itself while there are no avatars.
  return (avatarSprites.empty() ? static_cast<GameObject*>(map) : avatarSprites[0].sprite->gameObject)
      ->transform.Position();
}

// Needs CreateMarkers to have run, as there is no fallback for the pin.
Vector3 MinimapPicture::PinMapPosition() const { return mapPin->gameObject->transform.Position(); }

std::array<Vector3, 4> MinimapPicture::WorldCorners() const { return mapTexture->WorldCorners(); }

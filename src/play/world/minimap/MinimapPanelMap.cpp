// The map itself: where it lies, and where the things of the hole lie on it.
#include "core/util/MathHelper.h"
#include "engine/draw/Texture.h"
#include "engine/object/Waits.h"
#include "engine/object/World.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/templates/Template.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/UiInput.h"
#include "play/hud/HUDPanel.h"
#include "play/shot/ShotParameters.h"
#include "play/world/HoleSession.h"
#include "play/world/course/HoleData.h"
#include "play/world/minimap/DashedLine.h"
#include "play/world/minimap/MinimapPanel.h"
#include "play/world/objects/RenderObjectController.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/game/session/PlayerHoleSession.h"
#include "state/player/Player.h"

// Lays the map out for the current hole and keeps the markers on it in step with the world.
// RefreshMap switches the mode and has UpdateMap copy the layout, scale and turn the marker
// parents and place the root; only then do marker positions in feet land on the right pixels.
// LateUpdate repeats the placing and fading of markers afterwards. UpdateMap sets feetPerPixel and
// inverseObjectRotation, which the markers use to cancel the scale and turn of their parents.
// CreateMarkers has to run before any of these steps touch a marker.
static Quaternion TurnOnScreen(float degrees) { return Transform::FromEulerAngles({0, 0, degrees}); }

// In units above the bottom of the screen, as the panels of that root count them.
static float HeightOnScreen(const Vector3& world, const UiRoot& root) {
  // The camera answers in pixels, so a point 1080 pixels up at 0.5 units per pixel is at height
  // 540.
  return root.Camera()->WorldToScreen(world).y * root.UnitsPerPixel();
}

MinimapPanel::Mode MinimapPanel::GetMapMode() {
  if (GameLogic::IsVelMoraGame()) return Mode::VelMora;
  // A green without its own picture falls through to the fairway map, and a hole with neither
  // picture gives None.
  if (GetTextureForMode(Mode::Green) && GameLogic::IsOnGreen(true)) return Mode::Green;
  return GetTextureForMode(Mode::Fairway) ? Mode::Fairway : Mode::None;
}

Texture* MinimapPanel::GetTextureForMode(Mode mode) {
  const HoleData* hole = GameLogic::HasGameSession() ? GameLogic::Game().activeHoleData.get() : nullptr;
  // None and VelMora have no picture, so callers get null for them just as they do without a
  // session or a hole.
  if (!hole || (mode != Mode::Green && mode != Mode::Fairway)) return nullptr;
  return mode == Mode::Green ? hole->greenMiniMapTexture : hole->fairwayMiniMapTexture;
}

void MinimapPanel::UpdateMode(Mode to) {
  mode = to;
  map->SetActive(mode != Mode::None);
  objects->SetActive(mode != Mode::None);
}

void MinimapPanel::CreateMarkers() {
  // The three nested parents split the work: objectsR turns, objectsS scales and objectsT shifts.
  // camerasS hangs elsewhere and is only scaled.
  objectsR = GameObject::Create("objectsR", objects);
  objectsS = GameObject::Create("objectsS", objectsR);
  objectsT = GameObject::Create("objectsT", objectsS);
  camerasS = GameObject::Create("camerasS", cameraMapParent);

  aimLine = GameObject::Create("map_aim_line", objectsT)->Add<DashedLine>();
  // With its pivot at the left end, the line starts at the ball and turns about it.
  aimLine->SetPivot(Pivot::Left);
  aimLine->SetHeight(3);
  aimLine->SetDepth(4);
  mapPin = Instantiate(pinPrefab, objectsT);
  mapBall = Instantiate(ballPrefab, objectsT);
  mapAim = Instantiate(aimPrefab, objectsT);
  if (GameLogic::IsMultiplayer()) mapBall->SetDepth(5);

  // One marker for each session, in session order. Nothing is cleared first, so a second call
  // would add a second set.
  for (const auto& session : GameLogic::Game().playerGameSessions) {
    const Ref<Widget> marker = Instantiate(avatarPrefab, objectsT);
    if (session != GameLogic::LocalMultiplayerSession()) {
      marker->SetColor({1, 0, 0, 1});
      marker->SetDepth(9);
    }
    avatarSprites.push_back({session->player->userId, marker});
  }
}

void MinimapPanel::RefreshMap(Mode to) {
  if (to == Mode::VelMora) return;
  // The picture is compared as well as the mode, because the next hole can have the same mode with
  // another picture. A tie-breaker shot lays the map out each time.
  if (to != mode || mapTexture->Texture() != GetTextureForMode(to) || GameLogic::IsTieBreakerShot()) {
    UpdateMode(to);
    UpdateMap();
    // Has to follow UpdateMap, since the markers take their scale and turn from the new layout.
    UpdateObjectPositions();
    ShowGlamCamsOnMap(cameraParent->IsActive() ? CameraDisplay::Shown : CameraDisplay::Hidden);
  }
  UpdateAvatarPositions();
  mapAim->gameObject->SetActive(GameLogic::IsLocalPlayerActive());
  mapRoot->SetActive(true);
}

void MinimapPanel::UpdateMap() {
  // RefreshMap returns before it stores VelMora, so the live mode is asked for here instead of the
  // field.
  if (GetMapMode() == Mode::VelMora) {  // there is no map, but they keep away from the edge
    constexpr float margin = 20;
    CurrentCameraSetup().besideMap->Find<Widget>()->MoveFromPlace({isMeterRight ? margin : -margin, 0});
  }
  if (mode == Mode::None || mode == Mode::VelMora) return;
  const auto hole = GameLogic::Game().ActiveHoleSession();
  const auto* asset = hole && hole->coverageIncludeDef
                          ? hole->coverageIncludeDef->miniMap.GetMiniMapAsset(mode == Mode::Green ? "Green" : "Fairway")
                          : nullptr;
  // Without a layout the previous one stays in place, including its scale and turn.
  if (!asset) return;
  mapAsset = *asset;
  // The tablet scale wins unless it is 0, which counts as not set.
  feetPerPixel = mapAsset.tabletFeetPerPixel != 0 ? mapAsset.tabletFeetPerPixel : mapAsset.feetPerPixel;
  // Written this way round, the test also catches a NaN. It keeps the divisions by feetPerPixel
  // from dividing by zero.
  if (!(feetPerPixel > 0)) feetPerPixel = 1;
  inverseObjectRotation = TurnOnScreen(mapAsset.objRot);

  mapTexture->SetTexture(GetTextureForMode(mode));
  if (const Texture* picture = mapTexture->Texture()) mapTexture->SetSize(picture->Width(), picture->Height());
  mapTexture->MoveFromPlace({-mapAsset.pivotX, mapAsset.pivotY});
  map->transform.SetLocalRotation(TurnOnScreen(-mapAsset.mapRot));

  // At 0.5 feet per pixel the scale is 2, so a marker 100 feet from the origin lies 200 pixels
  // from it.
  const Vector3 pixelsPerFoot(1 / feetPerPixel, 1 / feetPerPixel, 1);
  objectsR->transform.SetLocalRotation(TurnOnScreen(-mapAsset.objRot));
  objectsS->transform.SetLocalScale(pixelsPerFoot);
  camerasS->transform.SetLocalScale(pixelsPerFoot);
  objectsT->transform.SetLocalPosition(mapAsset.feetPerPixel * Vector3(mapAsset.objXPos, -mapAsset.objYPos, 0));

  PlaceMapRoot();
  // A resize still waiting from the last layout would shrink the freshly placed map a second time.
  if (resizing) resizing->Stop();
  resizing = StartRoutine(ResizeToClearHud());
}

// The two positions differ by the map's width and two margins, which is where the buttons beside it begin.
void MinimapPanel::PlaceMapRoot() {
  mapRoot->transform.SetLocalPosition(
      {isMeterRight ? mapAsset.tabletPosXLeft : mapAsset.tabletPosX, mapAsset.tabletPosY, 0});
  mapRoot->transform.SetLocalScale(Vector3(1));

  const float right = std::abs(mapAsset.tabletPosX), left = std::abs(mapAsset.tabletPosXLeft);
  // Two negative positions lie on the same side of the anchor, so their distance is the
  // difference: -320 and -20 give 300. Otherwise the sizes add up: 20 and -280 also give 300.
  const float reach = mapAsset.tabletPosX < 0 && mapAsset.tabletPosXLeft < 0 ? std::abs(right - left) : right + left;
  CurrentCameraSetup().besideMap->Find<Widget>()->MoveFromPlace({isMeterRight ? reach : -reach, 0});
}

// On a flat screen a tall map would reach the buttons at the top.
Routine MinimapPanel::ResizeToClearHud() {
  // Heights are measured only once the map is active and the frame has ended, so that they reflect
  // the finished layout.
  co_await Until([this] { return mapRoot->IsActiveInTree(); });
  co_await EndOfFrame();
  const auto* hud = World::Now().Root()->FindInChildren<HUDPanel>();
  if (!hud) co_return;
  const GameObject& button = *(isMeterRight ? hud->MenuButton() : hud->ProfileButton())->gameObject;
  const UiRoot& root = *UiRoot::Above(gameObject);
  const auto heightOfCorner = [&](std::size_t corner) {
    return HeightOnScreen(mapTexture->WorldCorners()[corner], root);
  };
  // The limit is the lower edge of the button's touch area, not of its picture.
  const float limit = HeightOnScreen(button.transform.TransformPoint({button.Find<Collider>()->Area().min, 0}), root);
  const float top = heightOfCorner(1), bottom = heightOfCorner(0);
  // Past this line the limit lies strictly between bottom and top, so the division below can't be
  // by zero.
  if (limit >= top || limit <= bottom) co_return;

  // The cut is rounded up to a whole percent: top 1000, bottom 200 and limit 900 need 12.5
  // percent, so 13 are taken and the scale is 0.87.
  const float scale = 1 - std::ceil((top - limit) / (top - bottom) * 100) / 100;
  Transform& transform = mapRoot->transform;
  transform.SetLocalScale(transform.LocalScale() * Vector3(scale, scale, 1));
  // Only x shrinks along with the map, which keeps the side margin in proportion; the height is
  // dealt with next.
  transform.SetLocalPosition(transform.LocalPosition() * Vector3(scale, 1, 1));
  // The top is measured again after scaling. If it still reaches 960 with a limit of 900, y is
  // multiplied by 0.9375.
  if (const float newTop = heightOfCorner(1); limit < newTop) {
    transform.SetLocalPosition(transform.LocalPosition() * Vector3(1, limit / newTop, 1));
  }
}

bool MinimapPanel::IsTouchOnMap() const {
  if (!CurrentCameraSetup().cameraButton->IsEnabled() || !map->IsActiveInTree()) return false;
  return IsOnMap(UiRoot::Above(gameObject)->Camera()->ScreenToWorld({UiInput::LastPosition(), 0}));
}

// Whether the picture has a pixel there that isn't clear.
bool MinimapPanel::IsOnMap(const Vector3& world) const {
  const Picture* pixels = mapTexture->Texture() ? mapTexture->Texture()->Pixels() : nullptr;
  if (!pixels) return false;
  const Vector3 local = mapTexture->gameObject->transform.InverseTransformPoint(world);
  // Local y runs up and picture rows run down, so local (30, -40) is the pixel in column 30, row
  // 40. The bounds are tested before that pixel is read.
  const Vector2 fromTopLeft(local.x, -local.y);
  return Rect::FromSize({0, 0}, {pixels->Width(), pixels->Height()}).Contains(fromTopLeft) &&
         pixels->At(int(fromTopLeft.x), int(fromTopLeft.y)).a > 0;
}

// A marker keeps its size and stays upright, however the map is scaled and turned. Beside the map it isn't seen.
void MinimapPanel::SetGamePosition(Widget& marker, const Vector3& position) const {
  Transform& transform = marker.gameObject->transform;
  // The map is seen from above: world x and z become x and y, and the height is dropped.
  transform.SetLocalPosition({position.x, position.z, 0});
  transform.SetLocalRotation(inverseObjectRotation);
  transform.SetLocalScale({feetPerPixel, feetPerPixel, 1});
  // Comes last, because it looks up the world position that the lines above have just set.
  marker.SetAlpha(IsOnMap(transform.Position()) ? 1 : 0);
}

void MinimapPanel::LateUpdate() {
  if (!HasStarted() || !GameLogic::HasGameSession()) return;
  UpdateObjectPositions();
  for (const MapAvatarSprite& avatar : avatarSprites) {
    // Avatars aren't moved here, but the map under them may have been, so their visibility is
    // tested again.
    avatar.sprite->SetAlpha(IsOnMap(avatar.sprite->gameObject->transform.Position()) ? 1 : 0);
  }
  // Reads the positions and alphas of ball and aim, so it has to follow their update.
  UpdateAimLine();
}

void MinimapPanel::UpdateObjectPositions() {
  const RenderObjectController* world = RenderObjectController::Instance();
  if (!world) return;
  if (world->ball) SetGamePosition(*mapBall, world->ball->transform.LocalPosition());
  if (world->aim) SetGamePosition(*mapAim, IsFTE() ? fteAimPanelPos : world->aim->transform.LocalPosition());
  if (world->pin) SetGamePosition(*mapPin, world->pin->transform.LocalPosition());
}

void MinimapPanel::UpdateAvatarPositions() {
  const GameSession& game = GameLogic::Game();
  for (const MapAvatarSprite& avatar : avatarSprites) {
    const auto session = game.FindPlayerGameSessionByPlayerId(avatar.userId);
    if (!session) continue;
    // An avatar stands where its player's shot starts, not where the ball is in flight.
    SetGamePosition(*avatar.sprite, MathHelper::JexToEnginePosition(session->shotParameters->startPos));
    avatar.sprite->gameObject->SetActive(!session->isForfeited && !game.CurrentHoleOf(*session).isComplete);
  }
}

// From the ball to the edge of the aim's ring, while the shot is set up.
void MinimapPanel::UpdateAimLine() const {
  const RenderObjectController* world = RenderObjectController::Instance();
  const Vector3 from = mapBall->gameObject->transform.LocalPosition();
  const Vector3 way = mapAim->gameObject->transform.LocalPosition() - from;
  // A marker off the picture has alpha 0, so the line disappears when either end leaves the map.
  const bool isShown = world && world->isShotSetupActive && mapAim->gameObject->IsActive() && mapAim->Alpha() > 0 &&
                       mapBall->Alpha() > 0;
  aimLine->gameObject->SetActive(isShown);
  if (!isShown) return;
  // Feet become pixels, less half the aim's width: 100 feet at 0.5 feet per pixel are 200, and an
  // aim 60 wide leaves 170. An aim closer than its own radius gives 0.
  aimLine->SetWidth(std::max(int(glm::length(way) / feetPerPixel) - mapAim->Width() / 2, 0));
  Transform& transform = aimLine->gameObject->transform;
  transform.SetLocalPosition(from);
  transform.SetLocalRotation(TurnOnScreen(glm::degrees(std::atan2(way.y, way.x))));
  transform.SetLocalScale({feetPerPixel, feetPerPixel, 1});
}

Vector3 MinimapPanel::AvatarMapPosition() const {
  // The first session's avatar stands for the golfer; without avatars the map's root takes its
  // place.
  return (avatarSprites.empty() ? static_cast<GameObject*>(mapRoot) : avatarSprites[0].sprite->gameObject)
      ->transform.Position();
}

/*
 * Shows one message over the course, either as a banner made from an entry template or as a plain
 * line in the panel's own label. Both ways pass through `Celebrate`, which adds applause,
 * heartbeat and vibration according to one table. A banner brings its celebration along, whereas
 * for a plain line it has to be recognized from the text. Banners are also moved away from the
 * ball and the pin, which can only happen after the layout has given them a size.
 */
#include "play/shot/messages/ShotMessagePanel.h"

#include <algorithm>

#include "core/strings/StringTable.h"
#include "core/util/JexUtilities.h"
#include "engine/data/Text.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/UiRoot.h"
#include "play/shot/flight/HeartBeatPanel.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/objects/RenderObjectController.h"
#include "state/game/RoundTraits.h"

PANEL(CreateShotMessagePanel, ShotMessagePanel, "ShotMessagePanel", FixedSize)
PANEL(CreateLostBallFoundMessagePanel, LostBallFoundMessagePanel, "LostBallFoundMessagePanel", FixedSize)

namespace {
constexpr int bannerDepth = 11;  // menus cover banners, but not plain lines

// One row per celebration, used in two directions: by `celebration` for banners, and by `key` for
// plain lines.
struct CelebrationRow {
  ShotMessage::Celebration celebration;
  const char* key;  // a plain line that contains this text gets the celebration
  const char* applause;
  bool showsHeartBeat, vibrates;
};
// The double eagle has to come before the eagle, because its text contains the eagle's.
constexpr CelebrationRow celebrationRows[] = {
    {ShotMessage::Celebration::HoleInOne, "shotResultHoleInOne", "Audio/Game/Applause/HoleInOne", true, true},
    {ShotMessage::Celebration::Ace, "shotResultAce", "Audio/Game/Applause/Ace", true, true},
    {ShotMessage::Celebration::DoubleEagle, "doubleeagle", "Audio/Game/Applause/DoubleEagle", true, true},
    {ShotMessage::Celebration::Eagle, "eagle", "Audio/Game/Applause/Eagle", true, false},
    {ShotMessage::Celebration::Birdie, "birdie", "Audio/Game/Applause/Birdie", false, false},
};

// The first row whose translated text occurs in the line wins, so the order of the table decides
// between texts that contain each other.
ShotMessage::Celebration CelebrationNamedIn(const std::string& text) {
  for (const CelebrationRow& row : celebrationRows) {
    if (ContainsIgnoringCase(text, StringTable::GetString(row.key))) return row.celebration;
  }
  return ShotMessage::Celebration::None;
}
}  // namespace

// Tries a fixed list of places and takes the first that hides neither object. Without a camera,
// render objects or a UI root, the banner stays where it is.
void KeepClearOfBallAndPin(Widget& banner) {
  const GameCamera* camera = GameCamera::Instance();
  const RenderObjectController* objects = RenderObjectController::Instance();
  const UiRoot* root = UiRoot::Above(banner.gameObject);
  if (!camera || !camera->worldCamera || !objects || !root) return;

  // Half the banner's size plus a margin of 12 units on each side. A banner 300 wide and 100 high
  // gives 162 and 62.
  const Vector2 half = Vector2(banner.Width(), banner.Height()) / 2.0F + 12.0F;
  // `place` is relative to the middle of the screen's upper edge.
  const auto hides = [&](const Vector2& place, const Vector3& standsAt, float height) {
    // Converts a point above the object's foot from screen pixels to UI units. The vertical axis
    // is flipped so that y grows downwards from the upper edge, as in `place`; z is kept to tell
    // whether the point is in front of the camera.
    const auto find = [&](float above) {
      const Vector3 pixel = camera->worldCamera->WorldToScreen(standsAt + Vector3(0, above, 0));
      const float unit = root->UnitsPerPixel();
      return Vector3(pixel.x * unit - float(root->Width()) / 2, float(root->Height()) - pixel.y * unit, pixel.z);
    };
    const Vector3 foot = find(0), head = find(height);
    const float middle = place.y + float(banner.Height()) / 2;
    // The object counts as hidden if its foot is below the banner's upper limit and its head above
    // the lower one. For a banner 100 high at y = 172, the middle is 222 and the limits are 160
    // and 284. An object behind the camera can't be hidden.
    return foot.z > 0 && std::abs(foot.x - place.x) < half.x && foot.y > middle - half.y && head.y < middle + half.y;
  };
  constexpr float ballHeight = 0.2F, pinHeight = 7;  // feet
  constexpr float aside = 240;
  // In order of preference: first further down in the middle, then the same heights to the side.
  const Vector2 places[] = {{0, 172}, {0, 280}, {0, 380}, {aside, 172}, {aside, 280}, {aside, 380}};
  const auto* place = std::ranges::find_if(places, [&](const Vector2& one) {
    return !(objects->ball && hides(one, objects->ball->transform.Position(), ballHeight)) &&
           !(GameLogic::Round().hasPin && hides(one, CameraLogic::GetPinPosition(), pinHeight));
  });
  // If every place hides something, the banner keeps the position it had.
  if (place == std::end(places)) return;
  banner.MakePlacing().offset.x = place->x;
  banner.SetAnchorOffset(Side::Top, -int(place->y));
  banner.MarkLayout();
}

// The message is taken by value, because the routine still needs it after its first wait, when an
// argument of the caller may be gone.
Routine ShotMessagePanel::ShowNormalMessage(ShotMessage message) {
  alphaTween->gameObject->SetActive(false);
  gameObject->Find<UiPanel>()->SetDepth(bannerDepth);
  Celebrate(message.celebration);
  const auto entry = Instantiate(EntryTemplateFor(message.messageType), gameObject);
  entry->Init(message);
  co_await EndOfFrame();  // the banner has its size only at the end of the frame
  KeepClearOfBallAndPin(*entry->gameObject->Find<Widget>());
  co_await entry->Show(secondsOnScreen);
}

Routine ShotMessagePanel::ShowNormalMessage(std::string message, float timerOverride) {
  alphaTween->PlayForward();
  alphaTween->ResetToBeginning();
  messageLabel->SetText(ToUpper(message));
  Celebrate(CelebrationNamedIn(message));
  co_await Seconds(timerOverride > 0 ? timerOverride : float(secondsOnScreen));
}

void ShotMessagePanel::Celebrate(ShotMessage::Celebration celebration) {
  const auto* row = std::ranges::find(celebrationRows, celebration, &CelebrationRow::celebration);
  // `None` has no row, so ordinary messages end here.
  if (row == std::end(celebrationRows)) return;
  UiSounds::Play(SoundClip::Load(row->applause));  // not owned by the panel, because the applause outlasts the banner
  if (row->showsHeartBeat) Own(CreateHeartBeatPanel());
  if (row->vibrates) JexUtilities::Vibrate();
}

ShotFeedbackEntry* ShotMessagePanel::EntryTemplateFor(ShotMessage::MessageType type) const {
  switch (type) {
    case ShotMessage::MessageType::Bad: return badEntryTemplate;
    case ShotMessage::MessageType::Good: return goodEntryTemplate;
    case ShotMessage::MessageType::SpecialGood: return specialGoodEntryTemplate;
    default: return neutralEntryTemplate;
  }
}

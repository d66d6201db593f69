#include "play/shot/messages/ShotMessagePanel.h"

#include <algorithm>

#include "core/strings/StringTable.h"
#include "core/util/JexUtilities.h"
#include "engine/data/Text.h"
#include "engine/sound/SoundClip.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/UiRoot.h"
#include "options/sound/Volumes.h"
#include "play/shot/flight/HeartBeatPanel.h"
#include "play/world/camera/CameraLogic.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/objects/RenderObjectController.h"
#include "state/game/GameLogic.h"
#include "state/game/RoundTraits.h"

PANEL(CreateShotMessagePanel, ShotMessagePanel, "ShotMessagePanel", FixedSize)
PANEL(CreateLostBallFoundMessagePanel, LostBallFoundMessagePanel, "LostBallFoundMessagePanel", FixedSize)

namespace {
constexpr int bannerDepth = 11;  // a banner belongs to the course, so menus cover it; plain lines lie over those

struct CelebrationRow {
  ShotMessage::Celebration celebration;
  const char* key;  // of the text that calls for it in a plain line
  const char* applause;
  bool showsHeartBeat, vibrates;
};
// A double eagle is searched before the eagle, whose text it contains.
constexpr CelebrationRow celebrationRows[] = {
    {ShotMessage::Celebration::HoleInOne, "shotResultHoleInOne", "Audio/Game/Applause/HoleInOne", true, true},
    {ShotMessage::Celebration::Ace, "shotResultAce", "Audio/Game/Applause/Ace", true, true},
    {ShotMessage::Celebration::DoubleEagle, "doubleeagle", "Audio/Game/Applause/DoubleEagle", true, true},
    {ShotMessage::Celebration::Eagle, "eagle", "Audio/Game/Applause/Eagle", true, false},
    {ShotMessage::Celebration::Birdie, "birdie", "Audio/Game/Applause/Birdie", false, false},
};

ShotMessage::Celebration CelebrationNamedIn(const std::string& text) {
  for (const CelebrationRow& row : celebrationRows) {
    if (ContainsIgnoringCase(text, StringTable::GetString(row.key))) return row.celebration;
  }
  return ShotMessage::Celebration::None;
}

// Where the ball lies, and how near the flagstick, is what the player wants to see now. A banner that would cover one
// of them stands further down.
void KeepClearOfBallAndPin(Widget& banner) {
  const GameCamera* camera = GameCamera::Instance();
  const RenderObjectController* objects = RenderObjectController::Instance();
  const UiRoot* root = UiRoot::Above(banner.gameObject);
  if (!camera || !camera->worldCamera || !objects || !root) return;

  const auto hides = [&](int top, const Vector3& standsAt, float height) {
    constexpr float halfWidth = 300, bannerHeight = 104, gap = 12;
    const Vector3 foot = camera->worldCamera->WorldToScreen(standsAt),
                  head = camera->worldCamera->WorldToScreen(standsAt + Vector3(0, height, 0));
    const float unit = root->UnitsPerPixel(), screenTop = float(root->Height());
    return foot.z > 0 && std::abs(foot.x * unit - float(root->Width()) / 2) < halfWidth &&
           screenTop - foot.y * unit > float(top) - gap && screenTop - head.y * unit < float(top) + bannerHeight + gap;
  };
  constexpr float ballHeight = 0.2F, pinHeight = 7;  // feet
  constexpr int places[] = {172, 300, 400, 500};     // from the top, above what tells the distances
  const auto* place = std::ranges::find_if(places, [&](int top) {
    return !(objects->ball && hides(top, objects->ball->transform.Position(), ballHeight)) &&
           !(GameLogic::Round().hasPin && hides(top, CameraLogic::GetPinPosition(), pinHeight));
  });
  if (place != std::end(places)) banner.SetAnchorOffset(Side::Top, -*place);
}
}  // namespace

Routine ShotMessagePanel::ShowNormalMessage(ShotMessage message) {
  alphaTween->gameObject->SetActive(false);
  gameObject->Find<UiPanel>()->SetDepth(bannerDepth);
  Celebrate(message.celebration);
  const auto entry = Instantiate(EntryTemplateFor(message.messageType), gameObject);
  entry->Init(message);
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
  if (row == std::end(celebrationRows)) return;
  UiSounds::Play(SoundClip::Load(row->applause), SoundLogic::SFXVolume());  // it dies away after the banner has gone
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

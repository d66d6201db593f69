#include "play/shot/flight/ShotDisplayPanel.h"

#include <span>

#include "avatar/model/AvatarGameController.h"
#include "core/strings/StringTable.h"
#include "core/util/RectExtension.h"
#include "engine/data/Conversion.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/PointerEvents.h"
#include "engine/ui/touch/UiInput.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/texts/UnitHelper.h"
#include "play/world/objects/RenderObjectController.h"
#include "state/devices/ShotData.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "ui/ClickListener.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateShotDisplayPanel, ShotDisplayPanel, "ShotDisplayPanel", FixedSize)

namespace {
constexpr int arrowTweenGroup = 3, shrinkBackgroundTweenGroup = 45, expandBackgroundTweenGroup = 46;

constexpr const char* LumivarTitles[] = {"ShotDisplayPanel.Carry:", "ShotDisplayPanel.Roll:", "ShotDisplayPanel.Power:",
                                         "ShotDisplayPanel.Spin:", "ShotDisplayPanel.Apex:"};
constexpr const char* PhigolfTitles[] = {"phigolf.Total",     "phigolf.BallSpeed", "phigolf.Launch",
                                         "phigolf.Backspin",  "phigolf.Sidespin",  "phigolf.Sideangle",
                                         "phigolf.SwingTempo"};

// The figures are whole yards, so decimals would only pretend to be exact.
std::string YardsText(int yards, std::optional<bool> isPutt = {}) {
  return UnitHelper::GetRoundedDistanceAndUnitsFromYards(float(yards), isPutt);
}
std::string WithUnit(float value, const char* unitKey) {
  return ToText(int(value)) + " " + StringTable::GetString(unitKey);
}
}  // namespace

void ShotDisplayPanel::Created() {
  AddRows();
  PointerEvents::Of(dragObject)->onPress.Add(this, [this](GameObject*, bool isPressed) { OnPress(isPressed); });
  const auto session = GameLogic::HasGameSession() ? GameLogic::LocalMultiplayerSession() : nullptr;
  if (!session) return;
  session->swingMeterParameters->onUpdate.Add(this,
                                              [this](SwingMeterParameters&, int flags) { OnSwingMeterUpdate(flags); });
  alphaTween->Sample(0, false);  // hidden until the first shot
}

void ShotDisplayPanel::AddRows() {
  lumivarLogo->SetActive(!SwingDeviceManager::IsDeviceMode());
  using Titles = std::span<const char* const>;
  for (const char* title : SwingDeviceManager::IsPhigolfMode() ? Titles(PhigolfTitles) : Titles(LumivarTitles)) {
    const auto entry = Instantiate(entryTemplate, entryTable);
    entry->gameObject->name = entryTemplate->gameObject->name + "_" + std::to_string(entryList.size());
    entry->title->SetText(StringTable::GetString(title));
    entryList.push_back(entry);
  }
  ClearData();
  OptionsLogic::OnUnitMeasurementChange->Add(this, &ShotDisplayPanel::WriteFigures);
}

void ShotDisplayPanel::UpdateLumivarDisplay(int carry, int roll, int power, int spin, int apex) {
  Show([=] {
    return Texts{YardsText(carry), YardsText(roll), ToText(power) + "%", ToText(spin) + "%", YardsText(apex, true)};
  });
}

void ShotDisplayPanel::UpdatePhigolfDisplay(int total, const ShotData& swing) {
  Show([=] {
    const int speed = UnitHelper::GetRoundedSpeedFromMPH(std::trunc(swing.totalSpeedMPH));
    return Texts{YardsText(total),
                 ToText(speed) + " " + UnitHelper::GetSpeedUnit(),
                 WithUnit(swing.vertAngle, "unit.Deg"),
                 WithUnit(swing.backSpin, "unit.RPM"),
                 WithUnit(swing.sideSpin, "unit.RPM"),
                 WithUnit(swing.horzAngle, "unit.Deg"),
                 ToText(int(swing.swingTempo))};
  });
}

void ShotDisplayPanel::Show(std::function<Texts()> shot) {
  figures = std::move(shot);
  WriteFigures();
  ShrinkBackground();
  isAtAddress = false;
}
void ShotDisplayPanel::WriteFigures() {
  const Texts texts = figures ? figures() : Texts(entryList.size(), "-");
  for (std::size_t row = 0; row < std::min(texts.size(), entryList.size()); ++row) {
    entryList[row]->value->SetText(texts[row]);
  }
}

void ShotDisplayPanel::ClearData() {
  figures = nullptr;
  WriteFigures();
}

// On the green the panel would cover the line of the putt.
static bool IsWantedAtShotSetup() { return GameLogic::ShouldDisplayShotPanel() && !GameLogic::IsOnGreen(true); }

void ShotDisplayPanel::BeginShotSetup() {
  if (IsWantedAtShotSetup()) {
    Reset();
  } else {
    FadeOut();
  }
  isAtAddress = figures && IsWantedAtShotSetup();
}

void ShotDisplayPanel::OnSwingMeterUpdate(int eventFlags) {
  using Meter = SwingMeterParameters;
  if (!IsWantedAtShotSetup()) return;
  if (eventFlags & (Meter::Active | Meter::PuttViewStart | Meter::PreviewStart)) {
    isAtAddress = false;
    FadeOut();
  }
  if ((eventFlags & Meter::Inactive) && figures && !GameLogic::IsInPuttPreviewMode()) {
    isAtAddress = true;
    FadeIn();
  }
}

void ShotDisplayPanel::FadeIn() {
  Reset();
  alphaTween->PlayForward();
  isIn = true;
  madeWay = false;
}
void ShotDisplayPanel::FadeOut() {
  isIn = false;
  alphaTween->PlayReverse();
}
void ShotDisplayPanel::Reset() {
  dragObject->Find<Widget>()->MoveFromPlace({0, 0});
  wasDragged = false;
}

// Fades the panel out while it would cover the avatar.
void ShotDisplayPanel::MakeWayForGolfer() {
  if (!isIn || !isAtAddress || wasDragged || CoversGolfer() == madeWay) return;
  madeWay = !madeWay;
  if (madeWay) {
    alphaTween->PlayReverse();
  } else {
    alphaTween->PlayForward();
  }
}

bool ShotDisplayPanel::CoversGolfer() const {
  const RenderObjectController* world = RenderObjectController::Instance();
  const auto golfer = world && world->avatarController ? world->avatarController->FindOutline() : std::nullopt;
  const UiCamera* camera = UiCamera::FindForLayer(gameObject->layer);
  if (!golfer || !camera) return false;
  const auto corners = dragObject->Find<Widget>()->WorldCorners();
  const Rect own{Vector2(camera->WorldToScreen(corners[0])), Vector2(camera->WorldToScreen(corners[2]))};
  return RectExtension::Intersects(own, *golfer);
}

void ShotDisplayPanel::ShrinkBackground() {
  if (std::exchange(backgroundExpanded, false))
    PlayTweenHelper::PlayTweenGroup(playTween, shrinkBackgroundTweenGroup, true);
}
void ShotDisplayPanel::ExpandBackground() {
  if (!std::exchange(backgroundExpanded, true))
    PlayTweenHelper::PlayTweenGroup(playTween, expandBackgroundTweenGroup, true);
}
void ShotDisplayPanel::FadeArrowIn() { PlayTweenHelper::PlayTweenGroup(playTween, arrowTweenGroup, false); }
void ShotDisplayPanel::FadeArrowOut() {
  PlayTweenHelper::PlayTweenGroup(playTween, arrowTweenGroup, PlayTween::Direction::Reverse, false);
}

void ShotDisplayPanel::OffsetAnchorForChat() { root->Find<Widget>()->MoveFromPlace({*offsetChatEnabled, 0}); }

Ref<ClickListener> ShotDisplayPanel::CreateClickListener() const { return ListenTo(closeButton); }

Vector2 ShotDisplayPanel::PointerPlace() const {
  const Vector3 world = UiCamera::FindForLayer(gameObject->layer)->ScreenToWorld({UiInput::LastPosition(), 0});
  return root->transform.InverseTransformPoint(world);
}

void ShotDisplayPanel::OnPress(bool isPressed) {
  isDragging = isPressed;
  wasDragged = true;
  const Vector2 aside = Vector2(dragObject->transform.LocalPosition()) - dragObject->Find<Widget>()->Place();
  mousePosOffset = aside - PointerPlace();
}

void ShotDisplayPanel::Update() {
  MakeWayForGolfer();
  dragObject->SetActive(root->Find<Widget>()->Alpha() > 0);  // an invisible panel must not take touches from the course
  // A panel that makes room for an offer or a banner must not take touches either, but stays active because they use
  // its size.
  const bool isSeen = dragObject->Find<Widget>()->AlphaOnScreen() > 0;
  for (Collider* collider : dragObject->FindAllInChildren<Collider>()) collider->SetEnabled(isSeen);
  if (isDragging) dragObject->Find<Widget>()->MoveFromPlace(PointerPlace() + mousePosOffset);
}

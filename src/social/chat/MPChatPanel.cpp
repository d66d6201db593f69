/*
 * Shows the chat during a game, either as a window that a button opens over a match or as a panel
 * that stays open in a venue. Created chooses the form. In a match, clicks raise
 * OnPanelInteraction, and its listener decides whether to call TogglePanel. Update runs what
 * depends on time: the rematch countdown, the place of the button, the height of the lines and the
 * reminders. Swings and aiming fade or move the panel through numbered tween groups.
 */
#include "social/chat/MPChatPanel.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/ZuzuStrings.h"
#include "core/text/DateTimeHelper.h"
#include "core/text/SteadyTime.h"
#include "core/util/MathHelper.h"
#include "engine/ui/touch/PointerEvents.h"
#include "net/transport/ClientSession.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/world/objects/RenderObjectController.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"
#include "ui/BackKey.h"
#include "ui/device/DeviceLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

PANEL(CreateMPChatPanel, MPChatPanel, "MPChatPanel", BaseWidth)
PANEL(CreateVelmoraChatPanel, MPChatPanel, "VelMoraChatPanel", FixedSize)

namespace {
enum ChatTweenGroup { kFadeChatOut = 1, kFadeChatIn = 2, kRemind = 3, kFlash = 4, kTip = 5 };
constexpr double kSecondsBetweenReminders = 5;

std::shared_ptr<PlayerGameSession> FindChatter(const std::string& userId) {
  return GameLogic::HasGameSession() ? GameLogic::Game().FindPlayerGameSessionByPlayerId(userId) : nullptr;
}
// Players who have left no longer have a row.
int CountPlaying() {
  // Needs a game session, so Update tests for one before calling.
  return int(std::ranges::count_if(GameLogic::Game().playerGameSessions,
                                   [](const auto& session) { return !session->isDQ && !session->isForfeited; }));
}
}  // namespace

void MPChatPanel::Created() {
  BaseChatPanel::Created();
  DisallowBlocking();
  // Without a local session or swing meter, the panel works but doesn't react to swings.
  if (const auto local = FindChatter(ClientSession::Instance().userId); local && local->swingMeterParameters) {
    local->swingMeterParameters->onUpdate.Add(this, &MPChatPanel::OnSwingMeterUpdate);
  }
  if (IsOfVenue()) {
    SetUpForVenue();
  } else {
    SetUpForMatch();
  }
}

void MPChatPanel::SetUpForMatch() {
  tapToChatLabel->SetText(ZuzuStrings::TapToChat());
  // A click on the dimmed game also closes the chat, since the button may be hidden by now.
  for (GameObject* tapped : {notificationCollider->gameObject, static_cast<GameObject*>(gradientParent)}) {
    PointerEvents::Of(tapped)->onClick.Add(this, [this](GameObject*) { OnPanelInteraction.Raise(); });
  }
  OnBackKey(gradientParent, this, [this] { OnPanelInteraction.Raise(); });
  // Brings all parts into the closed state, whatever the template shows.
  ShowWindow(false);
}

void MPChatPanel::SetUpForVenue() {
  if (const auto* objects = RenderObjectController::Instance(); objects && objects->aimPanel) {
    objects->aimPanel->onPressed.Add(this, &MPChatPanel::OnAimerPressed);
  }
  Open();
}

void MPChatPanel::Update() {
  BaseChatPanel::Update();
  *IsChatInputFocused = chatInput->IsSelected();
  // Stands before the return for venues, so the countdown doesn't depend on the panel's form.
  if (timerExpiration) CountDownRematch();
  if (IsOfVenue()) return;
  // Repeated in each frame, because the button moves up when a player leaves. It stops at the end
  // of the game, or it would undo PlaceForEndOfGame.
  if (!isAtEndOfGame && GameLogic::HasGameSession()) PlaceNotificationArea(CountPlaying());
  FitChatArea();
  const bool isReminderDue = (SteadyNow() - lastReminderTime).TotalSeconds() >= kSecondsBetweenReminders;
  if (UnreadMessageCount() > 0 && isReminderDue) RemindOfUnreadLines();
}

// ---- Opening and closing

void MPChatPanel::TogglePanel() {
  if (panelOpen) {
    ShowWindow(false);
  } else {
    Open();
  }
  UpdateVisuals();
  ShowNewest();
}

void MPChatPanel::Open() {
  ShowChatTip(false);
  // Must come before the input gets the focus, because ShowWindow takes the focus away.
  ShowWindow(true);
  if (!IsOfVenue()) return BeginTyping(chatWindow);
  // On other devices the input in a venue isn't selected until the player does so.
  if (DeviceLogic::IsDesktopBuild()) chatInput->Select();
}

void MPChatPanel::ShowWindow(bool isOpen) {
  panelOpen = isOpen;
  if (chatInput->IsSelected()) chatInput->Deselect();
  // In a venue the window is not switched, so just the flag and the focus change.
  if (IsOfVenue()) return;
  for (const auto* part : {&gradientParent, &chatWindow, &notificationClose}) (*part)->SetActive(isOpen);
  notificationMarks->SetActive(!isOpen);
  FitChatArea();
}

// While nothing has been said, the window hides less of the game.
void MPChatPanel::FitChatArea() {
  const float shrinking = MathHelper::DoWeNeedBiggerPanels() ? 2.8F : 2;
  // A full height of 600 becomes 300 without rows, or 214 where bigger panels are needed.
  chatArea->SetHeight(HasRows() ? *expandedHeight : int(float(*expandedHeight) / shrinking));
}

void MPChatPanel::LockPanel(bool isLocked) {
  chatInput->SetEnabled(!isLocked);
  if (notificationCollider) notificationCollider->SetEnabled(!isLocked);
}

void MPChatPanel::DisallowBlocking() {
  if (IsOfVenue()) blockChatButton->gameObject->SetActive(false);
}

void MPChatPanel::BlockChat() {
  DisableButtons();
  AddInteractionEntry()->SetChatBlocked();
}

// ---- The button below the players

void MPChatPanel::PlaceNotificationArea(int playerCount) {
  // The first place is for two players, so three players use index 1. One player gives -1, and the
  // button stays where it is.
  const int place = playerCount - 2;
  if (place < 0 || place >= std::ssize(notificationPlaces)) return;
  GameObject* below = notificationPlaces[place];
  // Compared first, since this runs in each frame and the parent rarely changes.
  if (notificationParent->Parent() != below) notificationParent->SetParent(below);
}

// Beside the scorecard's title there is no room for the button's labels.
void MPChatPanel::PlaceForEndOfGame() {
  ShowChatTip(false);  // the tip is for players who wait for their turn
  if (IsOfVenue()) return;
  isAtEndOfGame = true;
  notificationParent->SetParent(endOfGamePlace);
  for (const auto* label : {&tapToChatLabel, &closeLabel}) (*label)->gameObject->SetActive(false);
}

void MPChatPanel::AlertNewMessage() {
  BaseChatPanel::AlertNewMessage();
  // The first unread line starts the wait, so a reminder comes five seconds later and not together
  // with this alert. Further lines don't put it off.
  if (UnreadMessageCount() == 1) lastReminderTime = SteadyNow();
  PlayTweenHelper::PlayTweenGroup(notificationFlashPlayTween, kFlash, true);
  PlayTweenHelper::PlayTweenGroup(notificationPlayTween, kRemind, true);
}

void MPChatPanel::RemindOfUnreadLines() {
  lastReminderTime = SteadyNow();
  PlayTweenHelper::PlayTweenGroup(notificationPlayTween, kRemind, true);
}

void MPChatPanel::ShowChatTip(bool isShown) {
  if (!mpChatParent || isShown == mpChatParent->IsActive()) return;
  if (isShown) {
    mpChatParent->SetActive(true);
  } else {
    // The tip stays active until the tween has played backwards; switched off at once, it would
    // vanish without the animation.
    mpChatTipTween->OnceFinished(this, [this] { mpChatParent->SetActive(false); });
  }
  mpChatTipTween->group = kTip;
  mpChatTipTween->Play(isShown);
}

// ---- After the game

Ref<MultiplayerChatSystemMessage> MPChatPanel::AddNewsOf(const std::string& userId, const std::string& text) {
  const auto session = userId.empty() ? nullptr : FindChatter(userId);
  // Callers must expect null: there is no row for someone without a session in this game.
  if (!session) return nullptr;
  // An open panel shows the row anyway, so nothing is counted as unread.
  if (!panelOpen) AlertNewMessage();
  return AddSystemMessage(text, session->player->imageUrl);
}

void MPChatPanel::AddExitMessage(const std::string& userId) { AddNewsOf(userId, ""); }

// The countdown has a row of its own, which later rows leave alone.
void MPChatPanel::AddRematchMessage(const std::string& userId) {
  // An invitation during the countdown keeps the row and restarts the time. With a timeout of 60
  // seconds, a second one after 20 seconds moves the end to 80 seconds after the first. Once the
  // time has expired, a new row is added.
  if (!timerExpiration) rematchLine = AddNewsOf(userId, StringTable::GetString("multiplayer.rematch"));
  const int seconds = MobileConfigRepository::Vars().multiplayer.quickPlay.rematchTimeout;
  timerExpiration = SteadyNow() + TimeSpan::FromSeconds(seconds);
  CountDownRematch();
}

void MPChatPanel::CountDownRematch() {
  const TimeSpan left = *timerExpiration - SteadyNow();
  if (left.TotalSeconds() > 0) {
    const std::string time = DateTimeHelper::MinutesAndSeconds(left);
    // The row is missing if the inviter had no session; the countdown still runs to its end.
    if (rematchLine) rematchLine->SetMessage(StringTable::GetString("multiplayer.rematch") + " " + time);
    return;
  }
  // Reset before the event is raised, so that it is raised once per countdown and Update stops
  // calling this method.
  timerExpiration.reset();
  if (rematchLine) rematchLine->SetMessage(StringTable::GetString("multiplayer.rematchexpired"));
  OnRematchExpire->Raise();
}

// ---- Shots

void MPChatPanel::OnSwingMeterUpdate(SwingMeterParameters&, int flags) {
  using enum SwingMeterParameters::EventFlags;
  if (flags & Active) ShowChatTip(false);
  if (IsOfVenue()) {
    if (flags & Active) FadeDisplay(kFadeChatOut);
    // The fade back begins with the downswing, or when the meter becomes inactive without one.
    if (flags & (StartDownSwing | Inactive)) FadeDisplay(kFadeChatIn);
  } else if (flags & (PreviewStart | PreviewComplete)) {
    // With three players the group is 315, played as 315 when the preview starts and as -315 when
    // it is complete. The next line leaves out counts other than two to four.
    const int players = CountPlaying(), group = 100 * players + 15;  // of the place where the button stands
    if (players < 2 || players > 4) return;
    PlayTweenHelper::PlayTweenGroup(panelPlayTween, flags & PreviewStart ? group : -group, false);
  }
}

void MPChatPanel::OnAimerPressed(bool isPressed) {
  FadeDisplay(isPressed ? kFadeChatOut : kFadeChatIn);
  // During a press on the aimer, the chat takes neither typing nor scrolling.
  chatInput->SetEnabled(!isPressed);
  scrollingSpace->SetEnabled(!isPressed);
}

void MPChatPanel::FadeDisplay(int tweenGroup) {
  // The group of the tween tells which fade was played last. A repeated request is ignored, so the
  // aimer and the swing meter can both ask for a fade without restarting it.
  const bool isFaded = alphaPlayTween->group == kFadeChatOut;
  if (isFaded != (tweenGroup == kFadeChatOut)) PlayTweenHelper::PlayTweenGroup(alphaPlayTween, tweenGroup, true);
}

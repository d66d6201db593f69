#pragma once
#include "core/text/SteadyTime.h"
#include "engine/object/ProcessWide.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/touch/Collider.h"
#include "social/chat/BaseChatPanel.h"

struct SwingMeterParameters;

// The chat of a multiplayer game. When closed, it is a small button below the players, with the number of unread lines.
// The chat of a venue is always open, and fades while the player aims or swings.
class MPChatPanel final : public BaseChatPanel {
 public:
  static inline ProcessWide<Event<void()>> OnRematchExpire;
  static inline ProcessWide<bool> IsChatInputFocused{false};  // in the last frame

  Event<void()> OnPanelInteraction;  // The player asks to open or close it.

  bool IsPanelOpen() const { return panelOpen; }
  void TogglePanel();
  void UpdateVisuals() { ShowRows(panelOpen); }
  void LockPanel(bool isLocked);
  void PlaceForEndOfGame();
  void ShowChatTip(bool isShown);
  void AllowBlocking() { blockChatButton->gameObject->SetActive(true); }
  void DisallowBlocking();
  void BlockChat();

  void AddExitMessage(const std::string& userId);
  void AddRematchMessage(const std::string& userId);

 private:
  void Created() override;
  void Update() override;
  void Destroyed() override { *IsChatInputFocused = false; }
  void OnShow() override { UpdateVisuals(); }
  bool AreLinesShown() const override { return panelOpen; }
  // A venue has no unread counter, so new lines must be visible.
  bool KeepsPlace() const override { return !IsOfVenue(); }
  void AlertNewMessage() override;

  bool IsOfVenue() const { return !notificationParent; }
  void SetUpForMatch();
  void SetUpForVenue();
  void PlaceNotificationArea(int playerCount);
  void Open();
  void ShowWindow(bool isOpen);
  void FitChatArea();
  void RemindOfUnreadLines();
  Ref<MultiplayerChatSystemMessage> AddNewsOf(const std::string& userId, const std::string& text);
  void CountDownRematch();

  void OnSwingMeterUpdate(SwingMeterParameters& meter, int flags);
  void OnAimerPressed(bool isPressed);
  void FadeDisplay(int tweenGroup);

  // Only in a match
  Part<GameObject> notificationParent{this, "notificationParent", Optional};
  Part<Collider> notificationCollider{this, "notificationCollider", Optional};
  PartList<GameObject> notificationPlaces{this, "notificationPlaces", Optional};  // for two, three and four players
  Part<GameObject> endOfGamePlace{this, "endOfGamePlace", Optional};
  Part<GameObject> notificationClose{this, "notificationClose", Optional};
  Part<GameObject> notificationMarks{this, "notificationMarks", Optional};
  Part<Label> tapToChatLabel{this, "tapToChatLabel", Optional}, closeLabel{this, "closeLabel", Optional};
  Part<GameObject> gradientParent{this, "gradientParent", Optional};  // dims the game
  Part<GameObject> chatWindow{this, "chatWindow", Optional};
  Part<Widget> chatArea{this, "chatArea", Optional};
  Part<GameObject> mpChatParent{this, "mpChatParent", Optional};  // the tip
  Part<PlayTween> mpChatTipTween{this, "mpChatTipTween", Optional};
  Part<PlayTween> notificationPlayTween{this, "notificationPlayTween", Optional};
  Part<PlayTween> notificationFlashPlayTween{this, "notificationFlashPlayTween", Optional};
  Part<PlayTween> panelPlayTween{this, "panelPlayTween", Optional};
  Value<int> expandedHeight{this, "expandedHeight", 0};
  // Only in a venue
  Part<PlayTween> alphaPlayTween{this, "alphaPlayTween", Optional};
  Part<Collider> scrollingSpace{this, "scrollingSpace", Optional};

  bool panelOpen = false, isAtEndOfGame = false;
  SteadyTime lastReminderTime;
  std::optional<SteadyTime> timerExpiration;  // of a rematch offer
  Weak<MultiplayerChatSystemMessage> rematchLine;
};

Ref<MPChatPanel> CreateMPChatPanel();
Ref<MPChatPanel> CreateVelmoraChatPanel();

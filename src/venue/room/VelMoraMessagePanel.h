#pragma once
#include <string>

#include "engine/ui/Label.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"

struct Player;

enum class MessageState { None, WaitingForPlayers, GameStart, WaitForNextGame, LastShotTaken, WaitingOnGameStart };

class VelmoraPlayerJoinEntry final : public TemplateParts {
 public:
  std::string playerName;
  Part<Label> message{this, "message"};
};

// The banner with the state of the room and the names of players who have joined.
class VelMoraMessagePanel final : public BasePanel {
 public:
  Event<void()> MessageTweenComplete;  // a message has left
  bool tweenIsActive = false;

  void Show(MessageState state);  // hides the previous message
  void DisplayMessage();
  void ExitCurrentState();
  void UpdateTimeLabel(int seconds);
  void PlayerJoinedRoom(const Player& player);
  void PlayerDidNotJoin(const std::string& username);
  void ClearNameEntries();

 private:
  static constexpr int messageIn = 1, messageOut = 2, bannerIn = 10, bannerOut = 11;
  void ShowPlayerNews(const std::string& username, const std::string& news);  // replaces earlier news about this player

  Part<PlayTween> playTween{this, "playTween"}, bannerTween{this, "bannerTween"};
  Part<GameObject> waitingForPlayersParent{this, "waitingForPlayersParent"}, gameStartParent{this, "gameStartParent"};
  Part<GameObject> inviteHint{this, "inviteHint"};  // for the host of a private room
  Part<GameObject> waitForNextGameLabel{this, "waitForNextGameLabel"}, lastShotParent{this, "lastShotParent"};
  Part<GameObject> waitingForGameStartParent{this, "waitingForGameStartParent"};
  Part<Label> timeLabel{this, "timeLabel"};
  Part<VelmoraPlayerJoinEntry> playerHasJoinedEntry{this, "playerHasJoinedEntry"};
  Part<GameObject> playerJoinedGrid{this, "playerJoinedGrid"};
  std::vector<Ref<VelmoraPlayerJoinEntry>> nameEntries;
  bool isLeaving = false;
};
Ref<VelMoraMessagePanel> CreateVelmoraMessagePanel();

// Shows one line of text across the range for a moment.
class VelMoraGameMessagePanel final : public BasePanel {
 public:
  void DisplayMessage(const std::string& message);

 private:
  Part<Label> label{this, "label"};
  Part<PlayTween> playTween{this, "playTween"};
};
Ref<VelMoraGameMessagePanel> CreateVelmoraGameMessagePanel();

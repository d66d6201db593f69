/*
 * A panel about one player that either asks the user to confirm a step, such as removing a friend,
 * or tells them what has happened. Init fills it, and the listener from CreateClickListener covers
 * its buttons. The panel itself changes no friendship, so acting on a click is up to the caller.
 */
#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"

class ClickListener;
struct FriendData;
struct Player;
struct PlayerInfoData;

// One player, with a question about the friendship or news of it.
class FriendRequestConfirmatonPanel final : public BasePanel {
 public:
  // Remove, Decline and Block ask a question, Sent and Accept bring news, and Close has no title.
  enum class ButtonType { Close, Remove, Sent, Decline, Accept, Block };

  void Init(const FriendData& player, ButtonType type);                                         // of a list
  void Init(const std::optional<PlayerInfoData>& info, const Player& player, ButtonType type);  // prefers `info`
  Ref<ClickListener> CreateClickListener() const;

  // Public, unlike the close and cancel buttons, so that a caller can tell a confirmation from a
  // dismissal.
  Part<Button> removeButton{this, "removeButton"};
  Part<Button> declineButton{this, "declineButton"};
  Part<Button> blockButton{this, "blockButton"};

 private:
  void ShowPlayer(const FriendData& player, const std::string& imageUrl);
  void ShowAverageScore(const std::string& score);
  void SetButtons(ButtonType type);

  Part<Button> closeButton{this, "closeButton"};
  Part<Button> cancelButton{this, "cancelButton"};
  Part<Label> titleLabel{this, "titleLabel"};
  Part<Label> playerNameLabel{this, "playerNameLabel"};
  Part<Label> playerTierLabel{this, "playerTierLabel"};
  Part<Label> playerLevelLabel{this, "playerLevelLabel"};
  Part<GameObject> averageScoreParent{this, "averageScoreParent"};
  Part<Label> playerAverageScoreLabel{this, "playerAverageScoreLabel"};
  Part<GUIStreamedTexture> playerFlagTexture{this, "playerFlagTexture"};
  Part<GUIStreamedTexture> playerProfileTexture{this, "playerProfileTexture"};
};

Ref<FriendRequestConfirmatonPanel> CreateFriendRequestConfirmatonPanel();

#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/motion/PlayTween.h"
#include "social/PlayerCard.h"
#include "social/invitations/Invitation.h"

class ClickListener;

// The card of one invitation. The front shows a countdown; the other sides ask the player to confirm an answer.
class InviteEntry final : public TemplateParts {
 public:
  enum class Side { Front, Accept, Decline };

  void Init(std::shared_ptr<Invitation> shown);  // needs its `playerData`
  void AttachButtons(ClickListener& clicks) const;
  void TurnTo(Side to);
  void AskToLeave(const std::string& price);  // asks to confirm leaving the current game
  bool IsTurned() const { return side != Side::Front; }
  std::string DeclineReason() const;  // string key, translated for the inviter; empty if none is chosen

  std::shared_ptr<Invitation> invitation;
  Event<void(InviteEntry*)> OnInviteExpired;

  Part<Button> acceptButton{this, "acceptButton"};
  Part<Button> declineButton{this, "declineButton"};
  Part<Button> acceptConfirmationButton{this, "acceptConfirmationButton"};
  Part<Button> declineConfirmationButton{this, "declineConfirmationButton"};

 private:
  void Update() override { SetTimerCountDown(); }
  void ShowInviter(const FriendData& inviter);
  void ShowGame();
  void OnReasonChange(Toggle* changed);
  void SetTimerCountDown();

  Part<GameObject> cardFront{this, "cardFront"};
  Part<GameObject> cardAccept{this, "cardAccept"};
  Part<Label> leavingLabel{this, "leavingLabel"};
  Part<GameObject> cardDecline{this, "cardDecline"};
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> showCardSideTween{this, "showCardSideTween", 1};

  Part<PlayerCard> playerCard{this, "playerCard"};
  Part<Label> expiresLabel{this, "expiresLabel"};
  Part<GameObject> regularGameMode{this, "regularGameMode"};
  Part<GameObject> velMoraModel{this, "velMoraModel"};
  Part<Label> gameTypeLabel{this, "gameTypeLabel"};
  Part<Label> gameTypeDetailsLabel{this, "gameTypeDetailsLabel"};
  Part<GUIStreamedTexture> courseTexture{this, "courseTexture"};

  Part<Label> declinePlayerNameLabel{this, "declinePlayerNameLabel"};
  PartList<Toggle> reasons{this, "reasons"};  // the object's name is the string key
  PartList<Button> confirmationBackButtons{this, "confirmationBackButtons"};

  Side side = Side::Front;
};

/*
 * Declares the head to head panel, its state and the template parts that it switches on and off.
 * The owner calls one of the Init methods first and then passes in course, prize and opponent as
 * they become known, since each setter updates its own parts at once. Buttons aren't handled here:
 * the two listener factories hand them to the caller.
 */
#pragma once
#include "core/text/SteadyTime.h"
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "play/game/flow/IMPVersusPanel.h"
#include "ui/ClickListener.h"

class BaseCommand;
class MPVersusPlayerEntry;
struct GetProfileResponse;
struct MpLobbyShootoutsNavSession;

// Head to head: the player on the left, and on the right the opponent or the search for one.
class MPVersusPanel final : public IMPVersusPanel {
 public:
  // For any opponent, or for a round of a shootout
  void Init() override;
  void Init(const std::shared_ptr<MpLobbyShootoutsNavSession>& session);
  void OnPlayAnyone();
  const std::shared_ptr<MpLobbyShootoutsNavSession>& ShootoutsNavSession() const { return shootout; }
  // Null is allowed and hides the shootout block.
  void SetShootoutsNavSession(const std::shared_ptr<MpLobbyShootoutsNavSession>& session);

  // Course and prize
  std::string CourseId() const override { return courseId; }
  void SetCourse(const std::string& id, MpGameIdentifier::HoleGroup holeGroup) override;
  // `coinsEntryFee` must equal the entryFee of a configured pool; for any other text the call does
  // nothing.
  void SetCoinData(const std::string& coinsEntryFee);  // the prize appears once it is loaded

  // Opponent
  void OnPlayInvitedUser(const GetProfileResponse& profile);
  // Null until SetOpponent gets a player; an invited user who is merely shown doesn't count.
  const std::shared_ptr<Player>& Opponent() const { return opponent; }
  void SetOpponent(const std::shared_ptr<Player>& player);
  bool HasOpponents() const override { return opponent != nullptr; }
  void SetOpponents(const Players& opponents) override;
  void SetTeamGame(bool, const std::optional<Teams>&) override {}
  void SetTimeout(std::optional<double> seconds);  // seconds left to wait; nullopt hides the timer
  void SetTimeouts(const std::vector<TimeoutSeconds>& timeouts) override;
  void MarkOpponentForfeited(const PlayerGameSession& player) override;

  // `reason` is a string table key or plain text from another client.
  void ShowCanceledInviteState(const std::string& reason);
  // `removeLabel` is shown as given, with no lookup, so it must already be the final text.
  void ShowPlayerLeftState(const std::string& reason, const std::string& removeLabel);

  // Choice of holes
  void ShowGameSelectQuickPlay();
  void ShowGameSelectFriendPlay();
  void HideGameSelect();  // and shows the choice of opponents
  // Plays only the way out. Unlike HideGameSelect, it leaves the title and the choice of opponents
  // as they are.
  void PlayHideGameSelectTween();

  // Making the listener doesn't show the first two buttons. They belong to the choice of
  // opponents, which Init hides and HideGameSelect shows.
  Ref<ClickListener> CreateClickListener() const { return ListenTo(playFriendButton, playAnyoneButton, removeButton); }
  Ref<ClickListener> CreateGameSelectClickListener() const {
    return ListenTo(quick3HoleButton, quick9HoleButton, quickAnyHoleButton, friend3HoleButton, friend9HoleButton);
  }

  void ClosePanel(std::function<void()> onClosed) override;

 private:
  // The values are the group numbers on stateTween, because Play casts them to int. They have to
  // match the groups in the panel's template, so they can't be renumbered here alone.
  // HideGameSelect has no number of its own and gets 401, which a new member placed before it
  // would shift.
  enum class State {
    Init = 4,
    Image = 5,
    Decline = 6,
    Accept = 8,
    FriendAccept = 20,
    ShowGameSelect = 400,
    HideGameSelect
  };

  void Update() override;
  void Destroyed() override;
  void Play(State state);
  Routine ShowPrize(std::string coinsEntryFee);
  void ShowVersusMark();
  void ShowStats(const std::string& userId, const std::string& username);
  void ShowDeclined(const std::string& reason);
  // The shared part of both public variants, which differ only in the block and the title.
  void ShowGameSelect(GameObject* choice, const std::string& title);
  void RefreshTimer();

  // Also tells SetOpponent whether to play the opening sequence, so setting it elsewhere would
  // suppress that.
  std::shared_ptr<Player> opponent;
  // Written only by SetTimeout, which shows or hides remoteTimer to match. RefreshTimer works out
  // the time left from it on each Update.
  std::optional<SteadyTime> timeout;
  // Kept even if the course isn't found in CourseConfig.
  std::string courseId;
  std::shared_ptr<MpLobbyShootoutsNavSession> shootout;

  // Each tween plays only one group at a time.
  Part<PlayTween> entranceTween{this, "entranceTween"};
  // Carries all groups of State, so the states can follow each other through its end callback.
  Part<PlayTween> stateTween{this, "stateTween"};
  // SetCourse and SetCoinData both play the same group on it, so the header comes in with
  // whichever is called.
  Part<PlayTween> headerTween{this, "headerTween"};
  Part<PlayTween> versusTween{this, "versusTween"};
  Part<PlayTween> statsTween{this, "statsTween"};

  Part<MPVersusPlayerEntry> localPlayer{this, "localPlayer"};
  Part<GameObject> shootoutsBlock{this, "shootoutsBlock"};
  Part<Label> shootoutRoundLabel{this, "shootoutRoundLabel"};
  Part<Label> shootoutHolesLabel{this, "shootoutHolesLabel"};

  Part<MPVersusPlayerEntry> remotePlayer{this, "remotePlayer"};
  // Takes turns with remotePlayer: while one is shown the other is hidden, and the choice of holes
  // hides both.
  Part<GameObject> remoteWaiting{this, "remoteWaiting"};
  Part<GameObject> remoteTimer{this, "remoteTimer"};
  Part<Label> remoteTimerLabel{this, "remoteTimerLabel"};
  // Shown in place of the player's data after a forfeit.
  Part<GameObject> remoteForfeit{this, "remoteForfeit"};
  Part<GameObject> opponentStats{this, "opponentStats"};
  Part<Label> opponentStatsLabel{this, "opponentStatsLabel"};

  Part<GameObject> declineView{this, "declineView"};
  Part<Label> declineNameLabel{this, "declineNameLabel"};
  // Hidden when a refusal comes with an empty reason.
  Part<GameObject> reasonBlock{this, "reasonBlock"};
  Part<Label> reasonLabel{this, "reasonLabel"};
  Part<Button> removeButton{this, "removeButton"};
  Part<Label> removeButtonLabel{this, "removeButtonLabel"};

  Part<GameObject> redVersusMark{this, "redVersusMark"};      // during the search
  Part<GameObject> whiteVersusMark{this, "whiteVersusMark"};  // after the search

  Part<GameObject> headToHeadOptions{this, "headToHeadOptions"};
  Part<Button> playFriendButton{this, "playFriendButton"};
  Part<Button> playAnyoneButton{this, "playAnyoneButton"};

  Part<GameObject> normalHeader{this, "normalHeader"};
  Part<Label> titleLabel{this, "titleLabel"};
  // SetCoinData swaps it in for normalHeader once it has found the room.
  Part<GameObject> coinGameHeader{this, "coinGameHeader"};
  Part<Label> coinRoomLabel{this, "coinRoomLabel"};
  Part<GameObject> coinPrize{this, "coinPrize"};
  Part<Label> coinPrizeLabel{this, "coinPrizeLabel"};
  Part<GUIStreamedTexture> coinSponsorImage{this, "coinSponsorImage"};

  Part<GameObject> courseBlock{this, "courseBlock"};
  Part<Label> courseNameLabel{this, "courseNameLabel"};
  Part<Label> courseLocationLabel{this, "courseLocationLabel"};
  Part<GUIStreamedTexture> courseImage{this, "courseImage"};
  Part<Label> holeSelectionLabel{this, "holeSelectionLabel"};

  // Holds both hole choices, of which ShowGameSelect activates one at a time.
  Part<GameObject> gameSelect{this, "gameSelect"};
  Part<GameObject> quickPlayBlock{this, "quickPlayBlock"};
  Part<Button> quick3HoleButton{this, "quick3HoleButton"};
  Part<Button> quick9HoleButton{this, "quick9HoleButton"};
  Part<Button> quickAnyHoleButton{this, "quickAnyHoleButton"};
  Part<GameObject> friendPlayBlock{this, "friendPlayBlock"};
  Part<Button> friend3HoleButton{this, "friend3HoleButton"};
  Part<Button> friend9HoleButton{this, "friend9HoleButton"};
};

Ref<MPVersusPanel> CreateMPVersusPanel();

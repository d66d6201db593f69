/*
 * Presents both players with name, total score and profile image, and ends when the reveal
 * animation has finished or the player taps. The command fills its panel from the local and the
 * remote session, then runs the reveal beside a click listener and waits for whichever comes
 * first.
 */
#include "multiplayer/end/TiebreakerTransitionCommand.h"

#include "engine/data/Conversion.h"
#include "engine/ui/Label.h"
#include "player/profile/ProfileImageAndBadgesEntry.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/tweens/PlayTweenHelper.h"

class TieBreakerTransitionPanel final : public BasePanel {
 public:
  void Init(const PlayerGameSession& local, const PlayerGameSession& remote);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(skipCollider); }
  Routine Reveal() { return PlayTweenHelper::PlayTweenAndWaitForFinish(playTween, revealTweenGroup); }

 private:
  // The parts of one player, grouped so that Fill can serve both sides. They are bound to the
  // panel that is passed in, under the given names, and not to the Side itself.
  struct Side {
    Side(TieBreakerTransitionPanel* panel, const char* name, const char* score, const char* profile)
        : name(panel, name), score(panel, score), profileLocator(panel, profile) {}
    Part<Label> name, score;
    Part<GameObject> profileLocator;
  };
  void Fill(const Side& side, const PlayerGameSession& session, bool isLeft);

  Side player1{this, "player1Name", "player1Score", "player1ProfileLocator"};
  Side player2{this, "player2Name", "player2Score", "player2ProfileLocator"};
  Part<ProfileImageAndBadgesEntry> profileImageTemplate{this, "profileImageTemplate"};
  Part<GameObject> skipCollider{this, "skipCollider"};
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> revealTweenGroup{this, "revealTweenGroup", 1};
};

PANEL(CreateTieBreakerTransitionPanel, TieBreakerTransitionPanel, "TieBreakerTransitionPanel", BaseWidth)

void TieBreakerTransitionPanel::Init(const PlayerGameSession& local, const PlayerGameSession& remote) {
  Fill(player1, local, true);
  Fill(player2, remote, false);
}

void TieBreakerTransitionPanel::Fill(const Side& side, const PlayerGameSession& session, bool isLeft) {
  side.name->SetText(session.player->username);
  side.score->SetText(ToText(session.totalScore));
  // One template serves both players: each side gets its own instance at its locator.
  Instantiate(profileImageTemplate, side.profileLocator)
      ->Init(session.player->DisplayImageUrl(), session.player->badgesDescriptors, isLeft);
}

Routine TiebreakerTransitionCommand::RunInternal() {
  const auto panel = Own(CreateTieBreakerTransitionPanel());
  // Init takes references, so the local player must have a session by now.
  panel->Init(*GameLogic::LocalMultiplayerSession(), GameLogic::RemoteMultiplayerSessionFor2GameMatch());
  const auto clicks = panel->CreateClickListener();
  // Started rather than awaited: awaiting Reveal here would leave a tap without effect until the
  // animation had ended.
  const auto reveal = panel->StartRoutine(panel->Reveal());
  co_await Until([&] { return !clicks->IsEmpty() || reveal->HasEnded(); });
}

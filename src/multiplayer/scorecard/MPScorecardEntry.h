#pragma once
#include "engine/ui/controls/Button.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "multiplayer/end/MultiplayerScoreTracker.h"
#include "multiplayer/end/PlayerMPScores.h"
#include "play/hud/scorecard/SkillChallengeScorecardEntry.h"
#include "play/hud/scorecard/StrokePlayScoreBox.h"

struct HoleSession;
struct PlayerGameSession;

// The signed-in player and the opponent, with the sums of the card's rows.
struct TwoPlayers {
  PlayerGameSession &local, &remote;
  MultiplayerScoreTracker tracker;
};

// A row of the card: one hole.
class MPScoreEntry final : public TemplateParts {
 public:
  void Init(int holeNumber, const HoleSession& hole, TwoPlayers& players, bool showResult);

 private:
  void ShowDistances(int holeNumber, const HoleSession& hole, TwoPlayers& players);
  void ShowScores(int holeNumber, const HoleSession& hole, TwoPlayers& players);
  void ShowStanding(const PlayerHoleSession& local, const PlayerHoleSession& remote, MultiplayerScoreTracker& tracker);
  void ShowResult(const MultiplayerScoreTracker& tracker);

  Part<GameObject> stripe{this, "stripe"};
  Part<Label> holeNumberLabel{this, "holeNumber"}, par{this, "par"};
  Part<Label> player1YardDistance{this, "player1YardDistance"}, player2YardDistance{this, "player2YardDistance"};
  Part<StrokePlayScoreBox> player1Score{this, "player1Score"}, player2Score{this, "player2Score"};
  Part<Label> player1Standing{this, "player1Standing"}, player2Standing{this, "player2Standing"};  // in match play
  Part<Label> player1Result{this, "player1Result"}, player2Result{this, "player2Result"};
};

// The last row: the totals, or why the game ended before its time.
class MPTotalsEntry final : public TemplateParts {
 public:
  void Init(const TwoPlayers& players);

 private:
  Part<Label> par{this, "par"};
  Part<Label> player1YardDistance{this, "player1YardDistance"}, player2YardDistance{this, "player2YardDistance"};
  Part<Label> player1Score{this, "player1Score"}, player2Score{this, "player2Score"};
  Part<Label> player1FFDQ{this, "player1FFDQ"}, player2FFDQ{this, "player2FFDQ"};
};

// The row of a tie-break hole: one shot each, and the ball closer to the pin wins.
class MPTiebreakEntry final : public TemplateParts {
 public:
  void Init(const PlayerHoleSession& local, const PlayerHoleSession& remote);

 private:
  Part<ClosestShotEntry> localPlayer{this, "localPlayer"}, remotePlayer{this, "remotePlayer"};
  Part<Label> localResult{this, "localResult"}, remoteResult{this, "remoteResult"};
};

// The card of two players, hole by hole. It is filled once.
class MPScorecardEntry final : public TemplateParts {
 public:
  void Init();
  Routine AdjustScroll();  // scrolls to the tie-break holes, which come last

  Part<Button> addFriendButton{this, "addFriendButton"};

 private:
  void AddRows(TwoPlayers& players);
  void ShowPlayer(const PlayerGameSession& session, PlayerMPScores& block);
  void ShowTee(const PlayerGameSession& session, PlayerMPScores& block);
  void ShowRoom();

  Part<PlayerMPScores> localPlayer{this, "localPlayer"}, remotePlayer{this, "remotePlayer"};
  PartList<GameObject> coinSections{this, "coinSections"};
  Part<GameObject> moneyGameSection{this, "moneyGameSection"}, freeGameSection{this, "freeGameSection"};
  Part<Label> coinGameName{this, "coinGameName"}, coinGameAmount{this, "coinGameAmount"};
  Part<TextureWidget> coinGameSponsorTexture{this, "coinGameSponsorTexture"};

  Part<ScrollView> scrollView{this, "scrollView"};
  Part<GameObject> scoreEntryTable{this, "scoreEntryTable"}, totalScoreLocator{this, "totalScoreLocator"};
  Part<MPScoreEntry> scoreEntryTemplate{this, "scoreEntryTemplate"};
  Part<MPTiebreakEntry> tieBreakerTemplate{this, "tieBreakerTemplate"};
  Part<MPTotalsEntry> totalsTemplate{this, "totalsTemplate"};
  bool isTiebreakActive = false;
};

/*
 * Declares a window with two pages, an introduction and the results, of which one is active at a
 * time once Init has run. The owner calls Init with a result, may call ShowResults to cut the
 * introduction short, and waits for clicks through the listener. The winner and the player share
 * one layout, Entry, which is filled from a Line.
 */
#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct PlayerTournamentResult;

// Announces that a tournament is over, and then shows the results of the winner and the player.
class TournamentResultsPanel final : public BasePanel {
 public:
  void Init(const PlayerTournamentResult& result);
  void ShowResults();  // skips the introduction
  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeButton, showResultsButton, leaderBoardButton); }

  // Public, as is the next button, so that the owner can tell which one a click came from.
  Part<Button> showResultsButton{this, "showResultsButton"};
  Part<Button> leaderBoardButton{this, "leaderBoardButton"};

 private:
  // Holds references to the strings of a result, not copies. It is meant to be built within the
  // call to Show and must not outlive that result.
  struct Line {
    const std::string &name, &image, &score, &payout;
    std::int32_t position;
  };
  struct Entry : TemplateParts {
    void Show(const Line& line);
    Part<Label> nameLabel{this, "nameLabel"};
    Part<Label> standingLabel{this, "standingLabel"};
    Part<Label> scoreLabel{this, "scoreLabel"};
    Part<Label> prizeLabel{this, "prizeLabel"};
    Part<GameObject> coinParent{this, "coinParent"};
    Part<TextureWidget> texture{this, "texture"};
  };

  Part<GameObject> mainPageParent{this, "mainPageParent"};
  Part<PlayTween> introTween{this, "introTween"};
  Part<Label> tournamentHasEndedLabel{this, "tournamentHasEndedLabel"};
  Part<GameObject> showResultsParent{this, "showResultsParent"};
  Part<PlayTween> entriesTween{this, "entriesTween"};
  Part<Label> tournamentNameLabel{this, "tournamentNameLabel"};
  PartList<TextureWidget> tournamentTextures{this, "tournamentTexture"};
  Part<Entry> winnerEntry{this, "winnerEntry"};
  Part<Entry> playerEntry{this, "playerEntry"};
  Part<GameObject> inboxParent{this, "inboxParent"};
  Part<Button> closeButton{this, "closeButton"};

  // Set by Init and read by ShowResults to leave out the player's own line.
  bool hasWon = false;
};

Ref<TournamentResultsPanel> CreateTournamentResultsPanel();

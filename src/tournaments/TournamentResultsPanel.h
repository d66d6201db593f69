#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

struct PlayerTournamentResult;

// Who won a tournament, and how the player did.
class TournamentResultsPanel final : public BasePanel {
 public:
  void Init(const PlayerTournamentResult& result);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeButton, leaderBoardButton); }

 private:
  struct Line {
    const std::string &name, &image, &score, &payout;
    std::int32_t position;
  };

  Part<Label> tournamentNameLabel{this, "tournamentNameLabel"};
  Part<TextureWidget> tournamentTexture{this, "tournamentTexture"};
  Part<Button> closeButton{this, "closeButton"};
  Part<Button> leaderBoardButton{this, "leaderBoardButton"};

  struct Entry : TemplateParts {
    void Show(const Line& line);
    Part<Label> nameLabel{this, "nameLabel"};
    Part<Label> standingLabel{this, "standingLabel"};
    Part<Label> scoreLabel{this, "scoreLabel"};
    Part<Label> prizeLabel{this, "prizeLabel"};
    Part<GameObject> coinParent{this, "coinParent"};
    Part<TextureWidget> texture{this, "texture"};
  };
  Part<Entry> winnerEntry{this, "winnerEntry"};
  Part<Entry> playerEntry{this, "playerEntry"};
};

Ref<TournamentResultsPanel> CreateTournamentResultsPanel();

#pragma once
#include "core/terms/EventCalendarType.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "tournaments/boards/BoardContent.h"
#include "tournaments/prizes/TournamentPrizeManager.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/widgets/TimerLabel.h"

class TournamentBoard;
struct GameSession;
struct PagedLeaderboardPage;

// A tournament's ranking in pages, with the next round to play. Tabs show the scorecard of the round just played, the
// tie-break rules and the prizes.
class PagedLeaderboardPanel final : public BasePanel {
 public:
  PagedLeaderboardPanel();
  ~PagedLeaderboardPanel() override;

  struct Settings {
    EventCalendarType tournamentType = EventCalendarType::Invalid;
    std::string adminID;                       // the number of a ready-go tournament
    std::shared_ptr<GameSession> gameSession;  // the round just played, or none
    bool isEndOfGame = false;                  // view only
  };
  void Init(const std::shared_ptr<TournamentData>& tournament, const Settings& settings);
  void UpdateTournamentData(const std::shared_ptr<TournamentData>& tournament);
  bool IsRoundOver() const;  // a round has ended or begun since the data was loaded

  void UpdatePage(const PagedLeaderboardPage& page, bool refreshing);
  void SetSnapToPlayer() { shouldSnapToPlayer = true; }  // scrolls to the player on the next loaded page

  // The board, and the button that starts the round.
  const Ref<ClickListener> clicks = New<ClickListener>();

  Part<TournamentBoard> board{this, "board"};
  Part<Button> callToActionButton{this, "callToActionButton"};
  Part<Button> previousPageButton{this, "previousPageButton"};
  Part<Button> nextPageButton{this, "nextPageButton"};
  Part<Button> myPageButton{this, "myPageButton"};

 private:
  void ShowTab();
  bool HasScorecard() const;
  void ShowScorecard(const GameSession& game);
  bool IsHidden() const;
  BoardContent RowsOf(const PagedLeaderboardPage& page) const;
  void UpdateButtons(const PagedLeaderboardPage& page);

  Part<Toggle> leaderboardToggle{this, "leaderboardToggle"};
  Part<Toggle> scorecardToggle{this, "scorecardToggle"};
  Part<Toggle> tiebreakerToggle{this, "tiebreakerToggle"};
  Part<Toggle> prizesToggle{this, "prizesToggle"};
  Part<GameObject> leaderboardSection{this, "leaderboardSection"};
  Part<GameObject> scorecardLocator{this, "scorecardLocator"};
  Part<GameObject> tiebreakerSection{this, "tiebreakerSection"};
  Part<TournamentPrizeManager> prizeManager{this, "prizeManager"};

  Part<Label> tournamentTypeLabel{this, "tournamentTypeLabel"};
  Part<GameObject> tournamentIDParent{this, "tournamentIDParent"};
  Part<Label> tournamentIDLabel{this, "tournamentIDLabel"};
  Part<Label> statusLabel{this, "statusLabel"};
  Part<GameObject> roundInfoGameObject{this, "roundInfoGameObject"};
  Part<Label> roundInfoLabel{this, "roundInfoLabel"};
  Part<TimerLabel> timerLabel{this, "timerLabel"};
  std::optional<DateTime> nextLook;  // when to ask for the next round
  Part<Label> callToActionLabel{this, "callToActionLabel"};

  Part<GameObject> loading{this, "loading"};
  Part<Label> loadingLabel{this, "loadingLabel"};
  Part<GameObject> readyGoReveal{this, "readyGoReveal"};
  Part<GameObject> pageCommandsGrid{this, "pageCommandsGrid"};
  Part<Label> previousPageLabel{this, "previousPageLabel"};
  Part<Label> nextPageLabel{this, "nextPageLabel"};
  Part<Label> myPageLabel{this, "myPageLabel"};
  Part<Label> playersInfoLabel{this, "playersInfoLabel"};

  std::shared_ptr<TournamentData> tournamentData;
  Settings settings;
  bool shouldSnapToPlayer = false;
};

Ref<PagedLeaderboardPanel> CreatePagedLeaderboardPanel();

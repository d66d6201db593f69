#pragma once
#include <memory>

#include "core/terms/TournamentEnums.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "engine/ui/motion/PlayTween.h"
#include "tournaments/lists/TournamentIcons.h"
#include "tournaments/prizes/TournamentPrizeManager.h"
#include "ui/ClickListener.h"
#include "ui/widgets/TimerLabel.h"

struct BaseTournamentData;
struct CourseOffer;
struct ReadyGoTournamentData;
struct Round;
struct TournamentDataExpanded;
struct TournamentLeaderboardData;

// A tournament's card with three sections: an overview, the conditions of each round, and the prizes. The full record
// and the ranking come from `TournamentLogic`.
class Tournaments2021DetailCardEntry final : public TemplateParts {
 public:
  void Init(std::shared_ptr<BaseTournamentData> tournament);
  bool Shows(const std::shared_ptr<BaseTournamentData>& other) const { return tournament == other; }
  Routine FadeOutData();
  Ref<ClickListener> CreateClickListener() const;
  bool ShouldBeOpen() const;  // the opening time has passed, but the status is outdated
  void ShowPlayButton();

  Part<Button> playRoundButton{this, "playRoundButton"};
  Part<Button> payoutRulesButton{this, "payoutRulesButton"};
  Part<Button> tournamentRulesButton{this, "tournamentRulesButton"};
  Part<Button> leaderboardButton{this, "leaderboardButton"};
  Part<Button> detailsButton{this, "detailsButton"};  // shows the club set that all players use
  Part<Button> closeButton{this, "closeButton"};

 private:
  struct LeaderboardEntry final : TemplateParts {
    void Init(const TournamentLeaderboardData& row, TournamentType type);
    Part<Label> rankLabel{this, "rankLabel"};
    Part<TextureWidget> flag{this, "flag"};
    Part<Label> nameLabel{this, "nameLabel"};
    Part<Label> scoreLabel{this, "scoreLabel"};
  };
  struct RoundConditions;

  void ShowFacts();
  void ShowBarredPlayButton();
  void DisablePlayButton(const std::string& text);
  void CreateRoundTabs();
  void UpdateDetailsForRound(std::size_t index);
  void ShowConditions(const Round& round, const RoundConditions& conditions);
  void ShowSection(const Toggle* tab);
  void ShowCountries();
  void ShowLeaderboard();
  void ShowOwnRank();

  Part<Label> playButtonLabel{this, "playButtonLabel"};
  Part<GameObject> playButtonTimerParent{this, "playButtonTimerParent"};
  Part<TimerLabel> playButtonTimer{this, "playButtonTimer"};
  Part<GameObject> tierRequirementParent{this, "tierRequirementParent"};

  // Overview
  Part<GameObject> overviewParent{this, "overviewParent"};
  Part<Toggle> overviewTab{this, "overviewTab"};
  Part<Label> tournamentName{this, "tournamentName"};
  Part<TextureWidget> image{this, "image"};
  Part<TournamentIcons> icons{this, "icons"};
  Part<GameObject> iconLockParent{this, "iconLockParent"};
  Part<GameObject> endsOnParent{this, "endsOnParent"};
  Part<Label> endsOn{this, "endsOn"};
  Part<Label> entryFee{this, "entryFee"};
  Part<GameObject> entryFeeCoin{this, "entryFeeCoin"};
  Part<Label> totalPurse{this, "totalPurse"};
  Part<GameObject> purseMark{this, "purseMark"};
  Part<GameObject> playersParent{this, "playersParent"};
  Part<Label> playersEntered{this, "playersEntered"};
  Part<GameObject> scoresParent{this, "scoresParent"};
  Part<Label> scoresPosted{this, "scoresPosted"};
  Part<Label> rounds{this, "rounds"};
  Part<Label> description{this, "description"};
  Part<Label> avaliableCountriesLabel{this, "avaliableCountriesLabel"};
  Part<GameObject> countryFlagsParent{this, "countryFlagsParent"};
  PartList<TextureWidget> countryFlagImages{this, "countryFlagImages"};

  // The conditions of a round
  Part<GameObject> detailsParent{this, "detailsParent"};
  Part<Toggle> detailsTab{this, "detailsTab"};
  Part<GameObject> roundTabTable{this, "roundTabTable"};
  Part<Toggle> roundTabTemplate{this, "roundTabTemplate"};
  Part<Label> courseDetail{this, "courseDetail"};
  Part<Label> endsOnDetail{this, "endsOnDetail"};
  Part<Label> typeDetail{this, "typeDetail"};
  Part<Label> windDetail{this, "windDetail"};
  Part<Label> greenSpeedDetail{this, "greenSpeedDetail"};
  Part<Label> playDetail{this, "playDetail"};
  Part<Label> winnerDetail{this, "winnerDetail"};
  Part<Label> pinsDetail{this, "pinsDetail"};
  Part<Label> liesDetail{this, "liesDetail"};
  Part<Label> cutDetail{this, "cutDetail"};

  // The prizes
  Part<GameObject> prizesParent{this, "prizesParent"};
  Part<Toggle> prizesTab{this, "prizesTab"};
  Part<TournamentPrizeManager> prizeManager{this, "prizeManager"};

  // Ranking
  Part<GameObject> placeholderParent{this, "placeholderParent"};
  Part<Label> placeholderLabel{this, "placeholderLabel"};
  Part<GameObject> leaderboardGrid{this, "leaderboardGrid"};
  Part<LeaderboardEntry> leaderboardEntryTemplate{this, "leaderboardEntryTemplate"};
  Part<LeaderboardEntry> playerParent{this, "playerParent"};

  Part<PlayTween> fadeTween{this, "fadeTween"};

  std::optional<DateTime> nextLook;  // when to check whether a round has opened
  std::shared_ptr<BaseTournamentData> tournament;
  const ReadyGoTournamentData* readyGo = nullptr;  // `tournament` as a derived type, or null
  const TournamentDataExpanded* expanded = nullptr;
};

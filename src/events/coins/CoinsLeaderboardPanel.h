/*
 * Declares a panel that keeps the responses of both weeks, so that its owner can switch between
 * them without asking the server again.
 */
#pragma once
#include "engine/ui/controls/Toggle.h"
#include "net/api/events/GetCoinsLeaderboardRequest.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class Label;
class RankingList;

// The coin league of two weeks, a tab for each.
class CoinsLeaderboardPanel final : public BasePanel {
 public:
  CoinsLeaderboardPanel();
  ~CoinsLeaderboardPanel() override;

  enum class Week { This, Last };

  // Has to run before SelectWeek, which reads the stored weeks.
  void Init(const GetCoinsLeaderboardResponse& current, const GetCoinsLeaderboardResponse& last);
  // Reports only the two tabs; the caller answers them with SelectWeek.
  Ref<ClickListener> CreateClickListener() const { return ListenTo(tabCurrentWeek, tabLastWeek); }
  void SelectWeek(Week week);  // scrolls to the player's place

 private:
  Routine CountDown();

  // Copies, so the responses given to Init needn't outlive the call.
  GetCoinsLeaderboardResponse thisWeek, lastWeek;
  Part<RankingList> ranking{this, "ranking"};
  Part<Toggle> tabCurrentWeek{this, "tabCurrentWeek"};
  Part<Toggle> tabLastWeek{this, "tabLastWeek"};
  Part<Label> labelDivision{this, "labelDivision"};
  Part<Label> labelTimeLeft{this, "labelTimeLeft"};
  Part<GameObject> timeLeft{this, "timeLeft"};
};

Ref<CoinsLeaderboardPanel> CreateCoinsLeaderboardPanel();

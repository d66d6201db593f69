#pragma once
#include <functional>

#include "core/commands/TypedBaseCommand.h"

class ILoadGamePanel;
class ProgressPanel;
struct CoverageDef;
struct HoleSession;

// Loads what the active game needs before its hole can be played, and shows the progress. The panels stay until the
// command is destroyed.
class LoadGameCommand final : public TypedBaseCommand<LoadGameCommand> {
 public:
  enum class Mode {
    Game,         // the scene, the players and the course, too
    Hole,         // the hole and its first view
    TieBreakHole  // a hole whose definition wasn't loaded with the course
  };
  enum Flags : unsigned {
    None = 0,
    ShowGameLoader = 1,
    AllowAds = 2,
    SaveCoverage = 4,
    ActivateCoverage = 8,
    LoadBackdrop = 16,
    LoadGameLogicDependencies = 32
  };
  using CoverageDefProvider = std::function<const CoverageDef*()>;

  static Ref<LoadGameCommand> Create(BaseCommand* parent, Mode mode, unsigned flags,
                                     ILoadGamePanel* loadGamePanel = nullptr);

  CoverageDefProvider coverageDefProvider;  // called once, when the hole has loaded; if empty, no view is loaded

 private:
  struct Step;

  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;

  Routine LoadGame();
  void ShowGameLoaderPanel();
  Routine ShowLoadingAd();
  template <class Loader>
  Ref<Loader> CreateStep(const Step& step);
  Routine LoadCountries();
  Routine LoadHoleDependencies(std::shared_ptr<HoleSession> hole);
  Routine LoadFirstView();
  Routine CloseLoadPanel();
  bool HasFlag(Flags flag) const { return (flags & flag) != 0; }
  bool WaitsBehindLoadPanel() const;

  Mode mode = Mode::Game;
  unsigned flags = None;
  Ref<ILoadGamePanel> loadGamePanel;
  Ref<ProgressPanel> progressPanel;
  bool isWaitingForAd = false;
};

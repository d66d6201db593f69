/*
 * Runs the loaders for a game or a hole one after another and shows their progress in one panel. A
 * new game gets its scene, objects and course first, a tie-break hole gets its definitions first,
 * and then all modes load the hole and, if a provider is set, its first view. An advert may run
 * beside the loaders, and the command waits for its end before it closes the panel of a
 * multiplayer game.
 */
#include "play/game/flow/LoadGameCommand.h"

#include <cmath>

#include "core/app/JexSceneManager.h"
#include "core/strings/StringTable.h"
#include "data/CoverageIncludeDef.h"
#include "data/LoadServerAssetsCommand.h"
#include "data/MediaProvider.h"
#include "engine/data/Format.h"
#include "engine/ui/UiPanel.h"
#include "menu/title/BackDropCommand.h"
#include "options/language/CountryConfig.h"
#include "play/game/flow/GameLoaderPanel.h"
#include "play/game/flow/ILoadGamePanel.h"
#include "play/world/HoleSession.h"
#include "play/world/camera/LoadCoverageCommand.h"
#include "play/world/course/LoadCourseCommand.h"
#include "play/world/course/LoadHoleCommand.h"
#include "play/world/objects/LoadRenderObjectsCommand.h"
#include "play/world/objects/SceneColors.h"
#include "services/adverts/AdLogic.h"
#include "services/adverts/ShowInterstitialAdVideoCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/BallEffects.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/ProgressPanel.h"

// The progress panel's message while one loader runs.
struct LoadGameCommand::Step {
  enum class Rounding { Up, Down };
  const char* key;
  const char* percentage;
  Rounding rounding;

  // With a progress of 0.125, rounding up gives 13 percent and rounding down 12. Rounded down, the
  // hole's message reaches 100 only when its loader reports 1.
  std::string Message(float progress) const {
    const float percent = rounding == Rounding::Up ? std::ceil(progress * 100) : std::floor(progress * 100);
    return StringTable::GetString(key) + Format(percentage, {int(percent)});
  }
};

Ref<LoadGameCommand> LoadGameCommand::Create(BaseCommand* parent, Mode mode, unsigned flags,
                                             ILoadGamePanel* loadGamePanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->mode = mode;
  command->flags = flags;
  if (loadGamePanel) command->loadGamePanel = command->Own(Ref<ILoadGamePanel>(loadGamePanel));
  return command;
}

template <class Loader>
Ref<Loader> LoadGameCommand::CreateStep(const Step& step) {
  progressPanel->SetMessage(step.Message(0));
  const auto loader = Loader::Create(this);
  // The handler copies the step, so it doesn't depend on the lifetime of the argument passed in.
  loader->onProgress.Add(this, [this, step](float progress) { progressPanel->SetMessage(step.Message(progress)); });
  return loader;
}

Routine LoadGameCommand::RunInternal() {
  if (HasFlag(LoadBackdrop)) BackDropCommand::CreateAndRun(nullptr, false);
  progressPanel = OwnPanel(this, CreateProgressPanel());
  progressPanel->SetAllowCancel(false);
  progressPanel->SetMessage({});
  progressPanel->Load(0);
  // The next hole loads while the player reads the scorecard, which shows its own progress sign.
  constexpr int underTheScorecard = 24;
  if (mode != Mode::Game) progressPanel->gameObject->Find<UiPanel>()->SetDepth(underTheScorecard);

  if (mode == Mode::Game) co_await RunWithSuspend(LoadGame());
  // The hole's definition must be there before `LoadHoleCommand` runs; in the other modes it has
  // come with the course.
  if (mode == Mode::TieBreakHole) co_await LoadHoleDependencies(GameLogic::Game().ActiveHoleSession());
  co_await Call(CreateStep<LoadHoleCommand>({"loadingHole", " ({0}%)", Step::Rounding::Down}));
  if (coverageDefProvider) co_await LoadFirstView();
  // The flag is false if no advert was started, so this only waits while one is still running.
  co_await Until([this] { return !isWaitingForAd; });

  if (WaitsBehindLoadPanel()) co_await CloseLoadPanel();
  GameLogic::ModifyAmbientColor();
  if (HasFlag(LoadBackdrop)) BackDropCommand::DestroyInstance();
}

Routine LoadGameCommand::LoadGame() {
  if (HasFlag(ShowGameLoader) && !WaitsBehindLoadPanel()) ShowGameLoaderPanel();
  // Started and not awaited, so the scene and course load while the advert plays.
  if (HasFlag(AllowAds) && AdLogic::ShowAdsOnPlatform()) StartRoutine(ShowLoadingAd());
  // Lets the panels be drawn before loading the scene blocks the frames.
  co_await NextFrame();
  co_await NextFrame();
  co_await JexSceneManager::LoadAndWaitForScene("InGame", "LoadGameCommand.RunInternal");
  co_await Until([] { return !JexSceneManager::IsLevelLoading(); });

  co_await Call(CreateStep<LoadRenderObjectsCommand>({"loadingRenderObjects", " ({0}%)...", Step::Rounding::Up}));
  co_await Call(CreateStep<LoadCourseCommand>({"loadingCourse", " ({0}%)", Step::Rounding::Up}));
  if (HasFlag(LoadGameLogicDependencies) && GameLogic::CustomBallFXEnabled()) co_await LoadCountries();
}

// A panel passed for a game that isn't multiplayer doesn't count, so the ordinary game loader can
// be shown.
bool LoadGameCommand::WaitsBehindLoadPanel() const { return loadGamePanel && GameLogic::IsMultiplayer(); }

void LoadGameCommand::ShowGameLoaderPanel() {
  const auto card = Own(CreateGameLoaderPanel());
  // The card keeps the load type `Game`, so `Load` doesn't start the advert that precedes the
  // tutorial.
  card->playCourse = CourseConfig::Instance().FindByCourseId(GameLogic::Game().courseId);
  card->Load();
}

Routine LoadGameCommand::ShowLoadingAd() {
  isWaitingForAd = true;
  co_await Call(ShowInterstitialAdVideoCommand::Create(this, InterstitialAdVideoPlacement::LoadGame));
  isWaitingForAd = false;
}

// A ball's trail can show the flag of any country.
Routine LoadGameCommand::LoadCountries() {
  const auto loader = LoadServerAssetsCommand::Create(this);
  CountryConfig::AddTask(*loader);
  CountryColorsConfig::AddTask(*loader);
  co_await Call(loader);
}

Routine LoadGameCommand::LoadHoleDependencies(std::shared_ptr<HoleSession> hole) {
  const auto definition = LoadServerAssetsCommand::Create(this);
  definition->Add(MediaProvider::GetMediaUrl(MediaProvider::GetDefinitionPath(hole->holeDefUrl)),
                  LoadCourseCommand::HandleHoleDef(hole));
  co_await Call(definition);

  // This needs a second loader, because the location of the includes is read from the definition
  // that the first one has just stored.
  const auto includes = LoadServerAssetsCommand::Create(this);
  includes->AddParsedXml<CoverageIncludeDef>(
      MediaProvider::GetTabletMediaUrl(hole->holeDef->appendHoleXml.url), [hole](CoverageIncludeDef def) {
        hole->coverageIncludeDef = std::make_shared<const CoverageIncludeDef>(std::move(def));
      });
  co_await Call(includes);
}

// The provider is called only now, with the hole loaded, because it may place players and pick a
// camera on that hole.
Routine LoadGameCommand::LoadFirstView() {
  const CoverageDef* view = coverageDefProvider();
  progressPanel->SetMessage(StringTable::GetString("loadingPhoto"));
  if (!view) co_return;  // `PlayHoleCommand` reports the missing view.
  using ViewFlags = LoadCoverageCommand::Flags;
  co_await Call(
      LoadCoverageCommand::Create(this, *view, HasFlag(ActivateCoverage) ? ViewFlags::Activate : ViewFlags::None));
}

Routine LoadGameCommand::CloseLoadPanel() {
  // The flag is shared with the callback, so it stays valid even if the panel calls back after
  // this routine has been destroyed.
  const auto isClosed = std::make_shared<bool>(false);
  loadGamePanel->ClosePanel([isClosed] { *isClosed = true; });
  co_await Until([isClosed] { return *isClosed; });
  co_await Seconds(0.5);
  loadGamePanel->Destroy();
}

void LoadGameCommand::OnSuspend() { SuspendChildCommands(); }
void LoadGameCommand::OnResume() { ResumeChildCommands(); }

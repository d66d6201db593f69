#include "tutorial/training/PlayFTECommand.h"

#include "core/app/JexSceneManager.h"
#include "data/JexResources.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/title/BackDropCommand.h"
#include "play/world/camera/CoverageLoaderCache.h"
#include "tutorial/training/putting/FTEFlowPutterCommand.h"
#include "tutorial/training/swing/FTEFlowShotCommand.h"

template <class Flow>
static RoutineOf<FTEFlowCommand::State> Train(Ref<PlayFTECommand> owner) {
  const auto flow = FTEFlowCommand::Create<Flow>(owner);
  flow->onLoadComplete.Add(&*flow, [] { BackDropCommand::DestroyInstance(); });
  co_return (co_await Call(flow))->currentState;
}

Routine PlayFTECommand::Play() {
  using State = FTEFlowCommand::State;
  if (const GameObject* scene = JexSceneManager::GetActiveScene(); !scene || scene->name != "MainMenu") {
    co_await JexSceneManager::LoadAndWaitForScene("MainMenu", "PlayFTECommand.LoadGame");
  }
  if (titlePanel) titlePanel->Destroy();

  const Ref<PlayFTECommand> self(this);
  const State swing = co_await Train<FTEFlowShotCommand>(self);
  if (swing != State::CompletedFTE && swing != State::EarlyExit) co_await Train<FTEFlowPutterCommand>(self);

  co_await EndOfFrame();
  BackDropCommand::CreateAndRun(nullptr, false);
  TopMainMenuCommand::Create(nullptr, nullptr)->Run();
  JexResources::UnloadUnusedAssets("PlayFTECommand.OnFTECompleteAux");
  Destroy();
}

void PlayFTECommand::Destroyed() { CoverageLoaderCache::Clear(); }

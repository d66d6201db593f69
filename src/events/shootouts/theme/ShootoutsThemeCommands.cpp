/*
 * Loads the colours of a shootout and registers its navigation session as an owner of the theme.
 * One command downloads the theme bundle unless the model already has the colours, and hands them
 * to ShootoutsThemeManager. The other runs that command as a dependency for a game and then idles.
 * The manager links the two: whether the session is an owner there decides if loading is needed,
 * and which state the game's command reports.
 */
#include "events/shootouts/theme/ShootoutsThemeCommands.h"

#include "data/MultiLoader.h"
#include "engine/files/Bundle.h"
#include "events/shootouts/flow/ShootoutsLoading.h"
#include "events/shootouts/model/ShootoutsSelectedGameModel.h"
#include "events/shootouts/theme/ShootoutsThemeManager.h"
#include "net/transport/WWWFactory.h"

using Result = ShootoutsCommandResult;

bool ShootoutsLoadBundle::ShouldRun() { return !ShootoutsThemeManager::IsLoaded(shootoutsNavSession); }
RoutineOf<bool> ShootoutsLoadBundle::GetDependencies() { return Need<ShootoutsLoadActiveCommand>(); }

// Gives no value after a transfer error, for a bundle that doesn't open or has no main entry, and
// for XML that can't be parsed. The caller treats these cases alike.
static std::optional<ShootoutTheme::Colors> ReadTheme(const WWWWrapper& transfer) {
  const auto bundle = transfer.Error().empty() ? Bundle::Open(transfer.Bytes()) : std::nullopt;
  if (!bundle || !bundle->Main()) return std::nullopt;
  try {
    return ParseXml<ShootoutTheme>(bundle->Main()->content).ProcessColors();
  } catch (const XmlParseException&) {
    return std::nullopt;
  }
}
Routine ShootoutsLoadBundle::RunShootoutsCommand() {
  const ShootoutsModelPtr model = GetShootoutsModel();
  const std::string theme = model->activeShootoutTheme;
  // The colours stay in the model, so a later run with the same model skips the download. After a
  // failed read the field is still empty, and the next run tries again.
  if (!model->dynamicColors) {
    const auto transfer = WWWFactory::Create(ShootoutsThemeManager::GetAssetUrl(theme, "theme"));
    std::optional<MultiLoader::Shown> progress;
    // The optional lives outside the `if`, so the progress display lasts across the wait for the
    // transfer.
    if (!shootoutsNavSession->hidesProgress) progress.emplace(this);
    co_await transfer;
    model->dynamicColors = ReadTheme(*transfer);
  }
  // This also runs after a failed read, with an empty table. The session can then still own the
  // theme, but colour lookups find nothing.
  ShootoutsThemeManager::LoadFromFile(shootoutsNavSession, theme,
                                      model->dynamicColors.value_or(ShootoutTheme::Colors()));
  result = Result::Success();
}

Ref<ShootoutsThemeBundleSessionCommand> ShootoutsThemeBundleSessionCommand::Start(
    BaseCommand* game, const InGameShootoutsNavSession& round) {
  const auto command = CreateShootoutsRootCommand<ShootoutsThemeBundleSessionCommand>(game, round.model.shootoutId);
  // Both flags are set before Run, because loading starts there.
  command->shootoutsNavSession->hidesProgress = command->shootoutsNavSession->hidesFailures = true;
  command->Run();
  return command;
}
RoutineOf<bool> ShootoutsThemeBundleSessionCommand::GetDependencies() {
  if (!co_await Need<ShootoutsLoadBundle>()) {
    subState = SubState::Error;
    result = Result::Canceled();
    co_return false;
  }
  co_return true;
}
Routine ShootoutsThemeBundleSessionCommand::RunShootoutsCommand() {
  // The dependency can succeed without making this session an owner, since LoadFromFile turns away
  // a theme other than the loaded one. That's why ownership is asked for here.
  subState = ShootoutsThemeManager::IsLoaded(shootoutsNavSession) ? SubState::Loaded : SubState::Error;
  co_await Until([] { return false; });  // runs until the game destroys it
}

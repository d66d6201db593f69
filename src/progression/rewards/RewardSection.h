#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/strings/StringTable.h"
#include "data/LoadServerAssetsCommand.h"
#include "data/MediaProvider.h"

class BalanceMark;
class BasePanel;
class ClickListener;
class GameSetupRequest;
class Request;
struct ItemInboxAttachment;
struct ItemInboxMessageAttachment;

// The steps that the goals and the achievements of the bonus menu have in common. All run under `section`.
namespace RewardSection {
// Detaches the listener after the first click, so that clicks while the section is busy are ignored.
RoutineOf<Ref<GameObject>> NextClick(Ref<ClickListener> clicks);

template <class File>
Routine LoadDefinitions(Ref<BaseCommand> section, std::string name, std::string progressText,
                        std::function<void(File)> keep) {
  const auto loader = LoadServerAssetsCommand::Create(section);
  LoadServerAssetsCommand::Task task;
  task.url = MediaProvider::GetMediaUrl(MediaProvider::GetDefinitionPath(name));
  task.callback = LoadServerAssetsCommand::HandleXml<File>(std::move(keep));
  task.attemptText = std::move(progressText);
  loader->AddTask(std::move(task));
  loader->showProgress = true;
  co_await Call(loader);
}

Ref<GameSetupRequest> RankedRoundOn(const std::string& courseId);  // 18 holes of stroke play, alone
// Returns whether the game is ready. If it refuses the player's clubs, opens the equipment screen and returns false.
RoutineOf<bool> SetUpGame(Ref<BaseCommand> section, Ref<GameSetupRequest> request, Ref<BasePanel> menuPanel,
                          Ref<BasePanel> sectionPanel);

// Credits only coins and experience; everything else arrives from the server.
void CreditReward(const ItemInboxAttachment& reward, const BalanceMark& balance);
Routine OpenPacks(Ref<BaseCommand> section, std::vector<ItemInboxMessageAttachment> rewards);  // if there are any
}  // namespace RewardSection

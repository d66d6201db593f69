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
// The listener ends with the click, so that what is pressed while a section works doesn't count later.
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
// Answers whether the game is ready to be played. A player whose bag is refused may mend it, and stays on the screen.
RoutineOf<bool> SetUpGame(Ref<BaseCommand> section, Ref<GameSetupRequest> request, Ref<BasePanel> menuPanel,
                          Ref<BasePanel> sectionPanel);

// Only coins and experience are counted here: everything else reaches the player from the server.
void CreditReward(const ItemInboxAttachment& reward, const BalanceMark& balance);
Routine OpenPacks(Ref<BaseCommand> section, std::vector<ItemInboxMessageAttachment> rewards);  // if there are any
}  // namespace RewardSection

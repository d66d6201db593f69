#include "data/LoadServerAssetsCommand.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "data/MediaProvider.h"
#include "engine/device/Device.h"
#include "engine/web/WebTransfer.h"
#include "net/errors/ConnectionLostCommand.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/errors/ErrorDialogLogic.h"
#include "net/transport/WWWFactory.h"
#include "net/transport/WWWWrapper.h"
#include "services/ErrorTrackingManager.h"

static constexpr double maxAutoRetryTime = 3;  // seconds
static constexpr int maxAutoRetryAttempts = 5;

void LoadServerAssetsCommand::AddTask(Task task) {
  totalWeight += task.weight;
  pendingTasks.push_back({std::move(task)});
}
void LoadServerAssetsCommand::Add(const std::string& url, Judge callback, const std::string& fallbackUrl) {
  AddTask({.url = url, .fallbackUrl = fallbackUrl, .callback = std::move(callback)});
}
void LoadServerAssetsCommand::AddTexture(const std::string& url, std::function<void(Ref<Texture>)> callback,
                                         bool allowCancel, Texture::Access access) {
  AddTask({.url = url, .callback = HandleTexture(std::move(callback), access), .allowCancel = allowCancel});
}
void LoadServerAssetsCommand::AddAssetBundle(const std::string& url, std::function<void(Bundle)> callback,
                                             bool isDecoration) {
  AddTask({.url = url, .callback = HandleAssetBundle(std::move(callback)), .isDecoration = isDecoration});
}

Routine LoadServerAssetsCommand::RunInternal() {
  while (NumTasks()) {
    while (int(activeTasks.size()) < maxSimultaneousRequests && !pendingTasks.empty()) StartNext();
    auto task = TakeFinished();
    if (!task) {
      co_await NextFrame();
      continue;
    }

    const auto fault = FindFault(*task);
    const bool isRetryDue =
        Clock::RealTime() < task->beginTime + maxAutoRetryTime && task->numAttempts <= maxAutoRetryAttempts;
    if (!fault) {
      Complete(*task);
    } else if (UseFallback(*task) || isRetryDue) {
      pendingTasks.push_front(std::move(*task));
    } else if (allowErrorDialog) {
      co_await AskPlayer(std::move(*task), *fault);
    } else {
      result = Result::Failed;
    }
  }
  if (result == Result::None) result = Result::Success;
}

// The more tries, the less is trusted to what lies between the server and here.
void LoadServerAssetsCommand::StartNext() {
  InternalTask task = std::move(pendingTasks.front());
  pendingTasks.pop_front();
  if (!task.numAttempts) task.beginTime = Clock::RealTime();
  if (!task.attemptText.empty()) onAttempt.Raise(task.attemptText, task.numAttempts);

  WebHeaders headers;
  if (task.numAttempts) headers["Cache-Control"] = task.numAttempts == 1 ? "max-age=0" : "no-cache";
  const std::string url = task.numAttempts < 3 ? task.url : MediaProvider::AddNoCacheQueryParam(task.url);
  task.www = WWWFactory::Create(url, {}, headers);
  ++task.numAttempts;
  activeTasks.push_back(std::move(task));
  WebTransfer::Work();  // the request is on its way before another file is read
}

std::optional<LoadServerAssetsCommand::InternalTask> LoadServerAssetsCommand::TakeFinished() {
  const auto isFinished = [](const InternalTask& task) {
    if (task.www->KeepWaiting()) return false;
    return !task.prepare || !task.www->Error().empty() || task.prepare(task.www);
  };
  const auto find = [&] { return std::ranges::find_if(activeTasks, isFinished); };
  auto found = find();
  for (int look = 0; look < 3 && found == activeTasks.end(); ++look) {
    WebTransfer::Work(0.001);  // what is nearly here needs no other frame
    found = find();
  }
  if (found == activeTasks.end()) return {};
  InternalTask task = std::move(*found);
  activeTasks.erase(found);
  return task;
}

std::optional<std::string> LoadServerAssetsCommand::FindFault(const InternalTask& task) {
  const WWWWrapper& www = *task.www;
  if (!www.Error().empty()) return www.Error();
  if (!www.IsCompleteResponse().value_or(true)) {
    return StringTable::GetString("LoadServerAssetsCommand.error.response.incomplete");
  }
  if (!www.IsContentValid().value_or(true)) {
    return StringTable::GetString("LoadServerAssetsCommand.error.response.invalid");
  }
  if (allowInterleaving && !pendingTasks.empty()) StartNext();
  return task.callback(www);
}

bool LoadServerAssetsCommand::UseFallback(InternalTask& task) {
  if (task.www->GetHttpStatusCode() != 404 || task.fallbackUrl.empty()) return false;
  task.url = std::exchange(task.fallbackUrl, {});
  return true;
}

void LoadServerAssetsCommand::Complete(const InternalTask& task) {
  if (!task.completionText.empty()) onTaskComplete.Raise(task.completionText);
  completedWeight += task.weight;
  if (totalWeight > 0) onProgress.Raise(completedWeight / totalWeight);
}

Routine LoadServerAssetsCommand::AskPlayer(InternalTask task, std::string fault) {
  if (Device::IsNetworkReachable()) {
    if (task.isDecoration) {
      DebugUtils::LogWarning("Left out: " + task.url + ": " + fault);
      co_return Complete(task);
    }
    ErrorDialogLogic::Actions actions{ErrorDialogAction::Retry};
    if (task.allowCancel) actions.push_back(ErrorDialogAction::Close);
    auto config = ErrorDialogLogic::ExpandDialogConfig(ErrorDialogConfig::Load().assetErrorDialog,
                                                       {{"errorMessage", fault},
                                                        {"numAttempts", std::to_string(task.numAttempts)},
                                                        {"url", task.url},
                                                        {"urlBasename", task.url.substr(task.url.rfind('/') + 1)}},
                                                       actions);
    // A rule file that offers no Retry would leave the dialog of a required file without any button.
    if (config.buttons.empty())
      config.buttons.push_back({ErrorDialogAction::Retry, StringTable::GetString("button.retry")});
    const auto dialog = co_await Call(ErrorDialogCommand::Create(this, config));
    DebugUtils::Log("Asset error dialog: " + std::string(NameOf(dialog->result)));
    if (dialog->result != ErrorDialogAction::Retry) {
      result = Result::Failed;
      co_return;
    }
  } else {
    co_await Call(ConnectionLostCommand::Create(this));
  }
  pendingTasks.push_front(std::move(task));
}

std::optional<std::string> LoadServerAssetsCommand::Parse(const WWWWrapper& reply,
                                                          const std::function<void(std::string)>& read) try {
  static constexpr std::string_view byteOrderMark = "\uFEFF";
  const std::string& text = reply.Text();
  read(text.starts_with(byteOrderMark) ? text.substr(byteOrderMark.size()) : text);
  return {};
} catch (const XmlParseException& error) {
  DebugUtils::LogError("Error parsing XML - Stack:" + error.cause + " Msg:" + error.what());
  ErrorTrackingManager::LeaveBreadcrumb(StringHelper::GetPrintableCharacters(reply.Text()));
  ErrorTrackingManager::LogHandledException(error);
  return error.what();
}
LoadServerAssetsCommand::Judge LoadServerAssetsCommand::HandleTexture(std::function<void(Ref<Texture>)> callback,
                                                                      Texture::Access access) {
  return [callback, access](const WWWWrapper& reply) -> std::optional<std::string> {
    Picture picture = Picture::Decode(reply.Bytes());
    if (picture.IsEmpty()) return StringTable::GetString("LoadServerAssetsCommand.error.texture");
    callback(New<Texture>(std::move(picture), access));
    return {};
  };
}
LoadServerAssetsCommand::Judge LoadServerAssetsCommand::HandleAssetBundle(std::function<void(Bundle)> callback) {
  return [callback](const WWWWrapper& reply) -> std::optional<std::string> {
    auto bundle = Bundle::Open(reply.Bytes());
    if (!bundle) return StringTable::GetString("LoadServerAssetsCommand.error.assetBundle");
    callback(std::move(*bundle));
    return {};
  };
}

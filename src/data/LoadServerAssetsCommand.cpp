/*
 * Downloads queued files in parallel but hands them to their callbacks one at a time, from the
 * front of the queue. The Add functions fill the queue; RunInternal keeps transfers going, waits
 * for the front file and lets FindFault judge it. Depending on the outcome the file is completed,
 * tried again, put to the player, moved to the back or left out. A task without a transfer is
 * waiting to be started, and firstLoss holds the time when it first found no connection.
 */
#include "data/LoadServerAssetsCommand.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "core/text/StringHelper.h"
#include "data/FilesAwaited.h"
#include "data/MediaProvider.h"
#include "data/MultiLoader.h"
#include "engine/web/TransferFaults.h"
#include "engine/web/WebCache.h"
#include "engine/web/WebTransfer.h"
#include "net/errors/ConnectionLostCommand.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/errors/ErrorDialogLogic.h"
#include "net/transport/LineCheck.h"
#include "net/transport/WWWFactory.h"
#include "net/transport/WWWWrapper.h"
#include "services/ErrorTrackingManager.h"

static constexpr int maxTransfers = 20;         // in parallel
static constexpr double longestReading = 0.03;  // seconds of reading before the next frame is shown

void LoadServerAssetsCommand::AddTask(Task task) {
  totalWeight += task.weight;
  tasks.push_back({std::move(task)});
}
void LoadServerAssetsCommand::Add(const std::string& url, Judge callback, const std::string& fallbackUrl) {
  AddTask({.url = url, .fallbackUrl = fallbackUrl, .callback = std::move(callback)});
}
void LoadServerAssetsCommand::AddTexture(const std::string& url, std::function<void(Ref<Texture>)> callback,
                                         Importance importance, Texture::Access access) {
  AddTask({.url = url, .callback = HandleTexture(std::move(callback), access), .importance = importance});
}
void LoadServerAssetsCommand::AddAssetBundle(const std::string& url, std::function<void(Bundle)> callback,
                                             Importance importance) {
  AddTask({.url = url, .callback = HandleAssetBundle(std::move(callback)), .importance = importance});
}

// FilesAwaited counts for the whole process, so a guard held elsewhere makes the files of this
// loader awaited too.
static bool IsAwaited(const LoadServerAssetsCommand& loader) { return loader.showProgress || FilesAwaited::AreAny(); }

Routine LoadServerAssetsCommand::RunInternal() {
  double frameBegin = Clock::RealTime();
  while (!tasks.empty()) {
    ShowProgress();
    UpdateTransfers();
    // Several small files can be read in one frame. If each takes 0.02 seconds, the check passes
    // at 0 and 0.02 and stops at 0.04. The time is tested first because IsNextThere may itself
    // wait a little.
    if (Clock::RealTime() > frameBegin + longestReading || !IsNextThere()) {
      co_await NextFrame();
      frameBegin = Clock::RealTime();
      continue;
    }
    InternalTask task = std::move(tasks.front());
    tasks.pop_front();
    const auto fault = FindFault(task);
    // No transfer error means that the bytes arrived but were rejected. They must leave the cache,
    // or the next try could be given the same bytes again.
    if (fault && task.www->Error().empty()) {
      WebCache::Remove(task.www->Url());
      // The file may have waited for its turn, so the time for retries starts now.
      if (task.retries.tries == 1) task.retries.begin = Clock::RealTime();
    }
    if (!fault) {
      Complete(task);
    } else if (TryAgain(task)) {
      // Back to the front, so that a retry doesn't change the order in which files are handed
      // over.
      tasks.push_front(std::move(task));
    } else if (task.importance != Importance::Decoration || (IsAwaited(*this) && IsOffline(task))) {
      // Reached by needed and declinable files, and by decorative ones only if the player is
      // waiting and the connection is lost.
      co_await AskPlayer(std::move(task), *fault);
    } else if (IsOffline(task)) {
      BeginAnew(task);
      tasks.push_back(std::move(task));  // doesn't hold up files that the player is asked about
    } else {
      DebugUtils::LogWarning("Left out: " + task.url + ": " + *fault);
      // A file left out marks the whole command as failed, but the rest of the queue is still
      // downloaded.
      result = Result::Failed;
      Complete(task);
    }
  }
  HideProgress();
  if (result == Result::None) result = Result::Success;
}

void LoadServerAssetsCommand::ShowProgress() {
  if (!showProgress || progress) return;
  progress = MultiLoader::Create(this);
  if (!progressText.empty()) progress->SetMessage(progressText);
  progress->Show(0.3);  // seconds; short downloads show no progress
}
void LoadServerAssetsCommand::HideProgress() {
  // Sets the member to null, so that ShowProgress can create a new display when the loop goes on
  // after a question.
  if (progress) std::exchange(progress, nullptr)->Destroy();
}

// Failed transfers are retried in place, even if another file is read next.
void LoadServerAssetsCommand::UpdateTransfers() {
  int running = 0;
  bool hasStarted = false;
  for (InternalTask& task : tasks) {
    // A successful TryAgain clears the transfer, so the lines below can restart the file in the
    // same pass if its time has come. Otherwise the failed transfer stays until the file is at the
    // front and RunInternal deals with it.
    if (IsThere(task) && !task.www->Error().empty()) TryAgain(task);
    // The count covers transfers ahead of this one in the queue, so a retry near the front needn't
    // wait for files behind it. Finished files that are still unread don't count, so downloading
    // can run ahead of reading.
    if (!task.www && running < maxTransfers && task.retries.IsTime()) {
      Start(task);
      hasStarted = true;
    }
    running += task.www && task.www->KeepWaiting();
  }
  if (hasStarted) WebTransfer::Work();  // sends the requests before a file is read
}

// Each retry trusts the caches between the server and the client less.
void LoadServerAssetsCommand::Start(InternalTask& task) {
  // The first try sends no cache header, the second max-age=0, the third no-cache. From the fourth
  // on, the URL also gets the no-cache query parameter.
  const int triesBefore = task.retries.tries;
  if (!task.attemptText.empty()) onAttempt.Raise(task.attemptText, triesBefore);

  WebHeaders headers;
  if (triesBefore) headers["Cache-Control"] = triesBefore == 1 ? "max-age=0" : "no-cache";
  const std::string url = triesBefore < 3 ? task.url : MediaProvider::AddNoCacheQueryParam(task.url);
  task.www = WWWFactory::Create(url, {}, headers);
  // The preparation belonged to the previous reply and has to be done again for this one.
  task.isPrepared = false;
  task.retries.CountTry();
}

// Needs a queue that isn't empty, which the loop in RunInternal ensures.
bool LoadServerAssetsCommand::IsNextThere() {
  for (int look = 0; look < 3 && !IsThere(tasks.front()); ++look) {
    WebTransfer::Work(0.001);  // seconds; saves a frame if a transfer is almost complete
  }
  return IsThere(tasks.front());
}
bool LoadServerAssetsCommand::IsThere(InternalTask& task) {
  if (!task.www || task.www->KeepWaiting()) return false;
  // A failed transfer counts as there, without preparation, so that its error gets handled instead
  // of being waited for.
  if (!task.prepare || !task.www->Error().empty()) return true;
  // The preparation is asked again at each look until it reports true; after that the stored
  // answer is used.
  return task.isPrepared = task.isPrepared || task.prepare(task.www);
}

// The checks run from the transfer to the content, so a callback sees only replies that passed the
// others. A check that can't decide counts as passed. Without a fault the callback has already
// taken the file, so this must be called once for each reply.
std::optional<std::string> LoadServerAssetsCommand::FindFault(const InternalTask& task) {
  const WWWWrapper& www = *task.www;
  if (!www.Error().empty()) return www.Error();
  if (!www.IsCompleteResponse().value_or(true)) {
    return StringTable::GetString("LoadServerAssetsCommand.error.response.incomplete");
  }
  if (!www.IsContentValid().value_or(true)) {
    return StringTable::GetString("LoadServerAssetsCommand.error.response.invalid");
  }
  return task.callback(www);
}

// Tries the fallback URL if the file doesn't exist, or the same URL while retries are left.
bool LoadServerAssetsCommand::TryAgain(InternalTask& task) {
  // The time of the first loss is kept through the automatic retries. IsOffline thus has a fixed
  // point to compare with, and CheckConnection is called once for a series of failures.
  if (task.www->FoundNoConnection() && task.firstLoss == 0) {
    task.firstLoss = Clock::RealTime();
    CheckConnection();
  }
  if (task.www->GetHttpStatusCode() == 404 && !task.fallbackUrl.empty()) {
    // The exchange empties the fallback, so it is used once; if it gives 404 as well, the ordinary
    // retries decide.
    task.url = std::exchange(task.fallbackUrl, {});
  } else if (!task.retries.IsAnotherDue(task.www->FoundNoConnection())) {
    // The transfer is kept here because the callers still read its error and its kind of failure.
    return false;
  }
  task.www = nullptr;
  return true;
}

// After a lost connection, the automatic retries start from the beginning.
void LoadServerAssetsCommand::BeginAnew(InternalTask& task) {
  // After other faults the count goes on, so the next try keeps bypassing the caches and the
  // dialog shows the full number of attempts.
  if (task.www->FoundNoConnection()) task.retries.tries = 0;
  task.firstLoss = 0;
  task.www = nullptr;
}

// False if another server has answered since: then only this server is unreachable.
bool LoadServerAssetsCommand::IsOffline(const InternalTask& task) {
  // With a first loss at 100 and the last reply at 95, the client is offline. A reply at 102 makes
  // this false.
  return task.www->FoundNoConnection() && WebTransfer::LastReply() < task.firstLoss;
}
bool LoadServerAssetsCommand::HasLostConnection() const {
  return std::ranges::any_of(tasks, [](const InternalTask& task) { return task.firstLoss > 0; });
}

void LoadServerAssetsCommand::Complete(const InternalTask& task) {
  if (!task.completionText.empty()) onTaskComplete.Raise(task.completionText);
  // Decorative files that were left out count too, so they don't hold the progress back. With
  // weights 1, 1 and 2, completing the first file raises 0.25.
  completedWeight += task.weight;
  if (totalWeight > 0) onProgress.Raise(completedWeight / totalWeight);
}

Routine LoadServerAssetsCommand::AskPlayer(InternalTask task, std::string fault) {
  HideProgress();
  const bool isOffline = IsOffline(task);
  // A declinable file gets the dialog below even when offline, because that one can offer Close.
  if (isOffline && task.importance != Importance::Declinable) {
    // For decorative files, the question closes by itself when the connection is back or the player no longer waits.
    const bool isDecoration = task.importance == Importance::Decoration;
    const auto question = ConnectionLostCommand::Create(this);
    question->Run();
    co_await Until([&] {
      // Checked again on each look, since the connection may return, or the last FilesAwaited may
      // go, while the question is open.
      const bool isSettled = isDecoration && !(IsAwaited(*this) && IsOffline(task));
      return isSettled || !question->Wait().KeepWaiting();
    });
    question->Destroy();
  } else {
    ErrorDialogLogic::Actions actions{ErrorDialogAction::Retry};
    if (task.importance == Importance::Declinable) actions.push_back(ErrorDialogAction::Close);
    ErrorDialogConfig::Dialog rule = ErrorDialogConfig::Load().assetErrorDialog;
    if (task.www->Error() == certificateAtWrongDate) {
      rule.mainText = "${error.header.wrongDate}";
      rule.subText = "${error.text.wrongDate}";
    }
    if (isOffline) {
      rule.mainText = "${error.header.connectionError}";
      rule.subText = "${error.text.connectionError}";
    }
    auto config = ErrorDialogLogic::ExpandDialogConfig(rule,
                                                       {{"errorMessage", fault},
                                                        {"numAttempts", std::to_string(task.retries.tries)},
                                                        {"url", task.url},
                                                        {"urlBasename", task.url.substr(task.url.rfind('/') + 1)}},
                                                       actions);
    // The rule file may define no Retry button, but a required file needs one.
    if (config.buttons.empty())
      config.buttons.push_back({ErrorDialogAction::Retry, StringTable::GetString("button.retry")});
    const auto dialog = co_await Call(ErrorDialogCommand::Create(this, config));
    DebugUtils::Log("Asset error dialog: " + std::string(NameOf(dialog->result)));
    // The task isn't put back, so the file is given up and its weight is never added to the
    // progress. The loop in RunInternal goes on with the other files.
    if (dialog->result != ErrorDialogAction::Retry) {
      result = Result::Failed;
      co_return;
    }
  }
  BeginAnew(task);
  // Goes to the front again, so the file that the player was asked about is the next one to be
  // read.
  tasks.push_front(std::move(task));
  for (InternalTask& other : tasks) {  // one press retries all failed files
    if (other.www && !other.www->Error().empty()) BeginAnew(other);
  }
}

// Turns a parse error into a fault text, which makes the loader treat the file as rejected.
// Exceptions of other types pass through.
std::optional<std::string> LoadServerAssetsCommand::Parse(const WWWWrapper& reply,
                                                          const std::function<void(std::string)>& read,
                                                          std::string& reported) try {
  static constexpr std::string_view byteOrderMark = "\uFEFF";
  const std::string& text = reply.Text();
  // The mark is cut off before reading, so that the parser's text begins with the document itself.
  read(text.starts_with(byteOrderMark) ? text.substr(byteOrderMark.size()) : text);
  return {};
} catch (const XmlParseException& error) {
  const std::string fault = "Stack:" + error.cause + " Msg:" + error.what();
  // Remembers the latest fault, so a retry that fails in the same way is still rejected but not
  // logged and reported a second time.
  if (std::exchange(reported, fault) == fault) return error.what();
  DebugUtils::LogError("Error parsing XML - " + fault + " in " + reply.Url());
  ErrorTrackingManager::LeaveBreadcrumb(StringHelper::GetPrintableCharacters(reply.Text()));
  ErrorTrackingManager::LogHandledException(error);
  return error.what();
}
LoadServerAssetsCommand::Judge LoadServerAssetsCommand::HandleTexture(std::function<void(Ref<Texture>)> callback,
                                                                      Texture::Access access) {
  return [callback, access](const WWWWrapper& reply) -> std::optional<std::string> {
    Picture picture = Picture::Decode(reply.Bytes());
    // Unlike the web images of LoadAssetsCommand, bytes that aren't a picture are a fault here, so
    // the file is retried or put to the player according to its importance.
    if (picture.IsEmpty()) return StringTable::GetString("LoadServerAssetsCommand.error.texture");
    callback(New<Texture>(std::move(picture), access));
    return {};
  };
}
LoadServerAssetsCommand::Judge LoadServerAssetsCommand::HandleAssetBundle(std::function<void(Bundle)> callback) {
  return [callback](const WWWWrapper& reply) -> std::optional<std::string> {
    auto bundle = Bundle::Open(reply.Bytes());
    if (!bundle) return StringTable::GetString("LoadServerAssetsCommand.error.assetBundle");
    // The callback becomes the owner of the opened bundle, and it isn't called at all if the bytes
    // can't be opened.
    callback(std::move(*bundle));
    return {};
  };
}

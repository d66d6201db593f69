#pragma once
#include <deque>
#include <functional>
#include <optional>

#include "core/commands/TypedBaseCommand.h"
#include "data/Importance.h"
#include "engine/data/XmlFields.h"
#include "engine/draw/Texture.h"
#include "engine/files/Bundle.h"
#include "engine/web/Retries.h"

class MultiLoader;
class WWWWrapper;

// Downloads files from the media servers, several at a time, and reads them in the order in which they were added. It
// tries again until each is there: for a few seconds by itself, past ever more caches, then as often as the player
// wants.
//   const auto loader = LoadServerAssetsCommand::Create(this);
//   loader->AddParsedXml<VersionConfig>(url, [this](VersionConfig config) { … });
//   co_await Call(loader);
class LoadServerAssetsCommand final : public TypedBaseCommand<LoadServerAssetsCommand> {
 public:
  enum class Result { None, Success, Failed };  // Failed: a file was left out

  // Takes what a transfer brought. Answers why it can't be used, or nothing when it could.
  using Judge = std::function<std::optional<std::string>(const WWWWrapper&)>;
  struct Task {
    std::string url, fallbackUrl;  // the second one when there is no such file
    Judge callback;
    Importance importance = Importance::Needed;
    float weight = 1;  // in the progress
    std::string attemptText, completionText;
    // For files that a worker reads: asked from the moment one has come until it answers true. Then it is judged.
    std::function<bool(const Ref<WWWWrapper>&)> prepare;
  };

  void AddTask(Task task);
  void Add(const std::string& url, Judge callback, const std::string& fallbackUrl = {});
  template <class T>  // text or packed
  void AddParsedXml(const std::string& url, std::function<void(T)> callback, const std::string& fallbackUrl = {}) {
    Add(url, HandleXml<T>(std::move(callback)), fallbackUrl);
  }
  void AddTexture(const std::string& url, std::function<void(Ref<Texture>)> callback,
                  Importance importance = Importance::Needed, Texture::Access access = Texture::Access::CardOnly);
  void AddAssetBundle(const std::string& url, std::function<void(Bundle)> callback,
                      Importance importance = Importance::Needed);

  template <class T>
  static Judge HandleXml(std::function<void(T)> callback) {
    return [callback, reported = std::string()](const WWWWrapper& reply) mutable {
      std::optional<T> record;
      const auto fault = Parse(reply, [&](std::string text) { record = ParseXml<T>(std::move(text)); }, reported);
      if (record) callback(std::move(*record));
      return fault;
    };
  }
  static Judge HandleTexture(std::function<void(Ref<Texture>)> callback,
                             Texture::Access access = Texture::Access::CardOnly);
  static Judge HandleAssetBundle(std::function<void(Bundle)> callback);

  bool showProgress = false;  // for a player who waits with nothing else to see
  std::string progressText;   // in place of the usual one

  Event<void(const std::string& attemptText, int earlierTries)> onAttempt;
  Event<void(const std::string& completionText)> onTaskComplete;
  Event<void(float progress)> onProgress;  // 0 to 1

  std::size_t NumTasks() const { return tasks.size(); }
  bool HasLostConnection() const;  // and hasn't found it again so far
  Result result = Result::None;

 private:
  struct InternalTask : Task {
    Retries retries{.mostAtOnce = 5};
    double firstLoss = 0;  // of the connection, in real time
    Ref<WWWWrapper> www;   // of the last attempt, until there is to be another
    bool isPrepared = false;
  };
  // A fault that the next tries bring again is reported once: `reported` is the last one.
  static std::optional<std::string> Parse(const WWWWrapper& reply, const std::function<void(std::string)>& read,
                                          std::string& reported);

  Routine RunInternal() override;
  void Destroyed() override { HideProgress(); }
  void ShowProgress();
  void HideProgress();
  void MoveTransfersOn();
  void Start(InternalTask& task);
  bool IsNextThere();
  static bool IsThere(InternalTask& task);
  static std::optional<std::string> FindFault(const InternalTask& task);
  static bool TryAgain(InternalTask& task);
  static void BeginAnew(InternalTask& task);
  static bool IsWithoutLine(const InternalTask& task);
  void Complete(const InternalTask& task);
  Routine AskPlayer(InternalTask task, std::string fault);

  std::deque<InternalTask> tasks;  // in the order in which they are read
  float totalWeight = 0, completedWeight = 0;
  Ref<MultiLoader> progress;
};

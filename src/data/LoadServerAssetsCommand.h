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

// Downloads files from the media servers in parallel and reads them in the order they were added. Failed downloads are
// retried automatically for a few seconds, bypassing more caches each time, and then whenever the player asks for it.
//   const auto loader = LoadServerAssetsCommand::Create(this);
//   loader->AddParsedXml<VersionConfig>(url, [this](VersionConfig config) { … });
//   co_await Call(loader);
class LoadServerAssetsCommand final : public TypedBaseCommand<LoadServerAssetsCommand> {
 public:
  enum class Result { None, Success, Failed };  // Failed: a file was left out

  // Receives a completed transfer. Returns an error text if the content can't be used.
  using Judge = std::function<std::optional<std::string>(const WWWWrapper&)>;
  struct Task {
    std::string url, fallbackUrl;  // fallbackUrl: if the first file doesn't exist
    Judge callback;
    Importance importance = Importance::Needed;
    float weight = 1;  // share of the progress
    std::string attemptText, completionText;
    // For files that a worker reads: called after the transfer until it returns true. Then `callback` is called.
    std::function<bool(const Ref<WWWWrapper>&)> prepare;
  };

  void AddTask(Task task);
  void Add(const std::string& url, Judge callback, const std::string& fallbackUrl = {});
  template <class T>  // plain or packed XML
  void AddParsedXml(const std::string& url, std::function<void(T)> callback, const std::string& fallbackUrl = {}) {
    Add(url, HandleXml<T>(std::move(callback)), fallbackUrl);
  }
  void AddTexture(const std::string& url, std::function<void(Ref<Texture>)> callback,
                  Importance importance = Importance::Needed, Texture::Access access = Texture::Access::CardOnly);
  void AddAssetBundle(const std::string& url, std::function<void(Bundle)> callback,
                      Importance importance = Importance::Needed);

  template <class T>
  static Judge HandleXml(std::function<void(T)> callback) {
    static_assert(requires { T::XmlName; }, "without the name of its root, a web page would pass for an empty file");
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

  bool showProgress = false;  // set if the player has nothing else to look at
  std::string progressText;   // replaces the default text

  Event<void(const std::string& attemptText, int earlierTries)> onAttempt;
  Event<void(const std::string& completionText)> onTaskComplete;
  Event<void(float progress)> onProgress;  // 0 to 1

  std::size_t NumTasks() const { return tasks.size(); }
  bool HasLostConnection() const;  // and hasn't restored it yet
  Result result = Result::None;

 private:
  struct InternalTask : Task {
    Retries retries{.mostAtOnce = 5};
    double firstLoss = 0;  // real time of the first connection loss
    Ref<WWWWrapper> www;   // the last attempt; null until the next one starts
    bool isPrepared = false;
  };
  // Reports a repeated parse error only once: `reported` holds the last one.
  static std::optional<std::string> Parse(const WWWWrapper& reply, const std::function<void(std::string)>& read,
                                          std::string& reported);

  Routine RunInternal() override;
  void Destroyed() override { HideProgress(); }
  void ShowProgress();
  void HideProgress();
  void UpdateTransfers();
  void Start(InternalTask& task);
  bool IsNextThere();
  static bool IsThere(InternalTask& task);
  static std::optional<std::string> FindFault(const InternalTask& task);
  static bool TryAgain(InternalTask& task);
  static void BeginAnew(InternalTask& task);
  static bool IsOffline(const InternalTask& task);
  void Complete(const InternalTask& task);
  Routine AskPlayer(InternalTask task, std::string fault);

  std::deque<InternalTask> tasks;  // in reading order
  float totalWeight = 0, completedWeight = 0;
  Ref<MultiLoader> progress;
};

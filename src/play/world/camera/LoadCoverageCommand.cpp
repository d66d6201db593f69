/*
 * Gets one view ready, from the cache if possible and otherwise by downloading its image and
 * depth, and shows it if the flags ask for that. A cached loader that can't be activated is
 * removed and the files are downloaded again. Each file goes to `LoadServerAssetsCommand` as a
 * task whose callback tries to make the texture, so a file that arrives but can't be used is
 * reported as an error too. Only a complete download enters the cache.
 */
#include "play/world/camera/LoadCoverageCommand.h"

#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "data/LoadServerAssetsCommand.h"
#include "data/MediaProvider.h"
#include "net/transport/WWWWrapper.h"
#include "play/world/camera/CoverageLoader.h"
#include "play/world/camera/CoverageLoaderCache.h"
#include "play/world/camera/GameCamera.h"

namespace {
// An empty result accepts the file, a text says why it failed. For the image this is a general
// message from the string table.
std::optional<std::string> JudgeCoverageImage(CoverageFile& file) try {
  file.MakeTexture();
  return {};
} catch (const CoverageLoaderException&) {
  return StringTable::GetString("LoadServerAssetsCommand.error.texture");
}

// Unlike the image, a bad depth file is logged and reported with the exception's own text.
std::optional<std::string> JudgeCoverageDepth(CoverageFile& file) try {
  file.MakeTexture();
  return {};
} catch (const CoverageLoaderException& error) {
  DebugUtils::LogHandledException(error, LogLevel::Info);
  return error.what();
}

// `file` must outlive the task. The standard quality is the fallback for a missing HD file.
LoadServerAssetsCommand::Task TaskFor(CoverageFile& file, const std::string& path, decltype(JudgeCoverageImage) judge,
                                      Importance importance) {
  return {.url = MediaProvider::GetHDMediaUrl(path),
          .fallbackUrl = MediaProvider::GetMediaUrl(path),
          .callback = [&file, judge](const WWWWrapper&) { return judge(file); },
          .importance = importance,
          .prepare =
              [&file](const Ref<WWWWrapper>& download) {
                file.Adopt(download);
                // Asked after `Adopt`, so the answer covers the download that was just handed
                // over.
                return !file.IsBusy();
              }};
}
}  // namespace

Ref<LoadCoverageCommand> LoadCoverageCommand::Create(BaseCommand* parent, const CoverageDef& coverageDef, Flags flags) {
  const auto command = TypedBaseCommand::Create(parent);
  command->coverageDef = coverageDef;
  command->flags = flags;
  return command;
}

Routine LoadCoverageCommand::RunInternal() {
  // The `Ref` keeps the loader alive during the wait, even if the cache drops it meanwhile.
  if (const Ref<CoverageLoader> cached{CoverageLoaderCache::Find(coverageDef)}) {
    // A loader that was shown before has given its textures to the camera, so they must be
    // recreated before it can be shown again.
    cached->StartLoading();
    co_await cached;
    if (cached->CanActivate()) {
      ActivateIfAsked(cached);
      co_return;
    }
    CoverageLoaderCache::Remove(cached);
  }

  // Held in a member because the tasks refer to the loader's files while the download runs.
  downloaded = New<CoverageLoader>(coverageDef);
  const auto assets = LoadServerAssetsCommand::Create(this);
  assets->AddTask(TaskFor(downloaded->image, coverageDef.url, JudgeCoverageImage, importance));
  assets->AddTask(TaskFor(downloaded->depth, coverageDef.maskUrl, JudgeCoverageDepth, importance));
  assets->Run();
  // If the player declines one file, don't ask about the other one.
  co_await Until([&] { return assets->result != LoadServerAssetsCommand::Result::None; });
  // The result must be read before the command is destroyed.
  isDeclined = assets->result == LoadServerAssetsCommand::Result::Failed;
  assets->Destroy();
  if (isDeclined) co_return;

  // `Add` makes room before it appends, so the new loader can't be its own victim. A declined
  // download has returned above and leaves the cache as it was.
  CoverageLoaderCache::Add(downloaded);
  ActivateIfAsked(downloaded);
}

void LoadCoverageCommand::ActivateIfAsked(CoverageLoader* loader) const {
  // Without the flag or without a camera, the view just stays in the cache for later.
  if (flags == Flags::Activate && GameCamera::Instance()) GameCamera::Instance()->ActivateCoverage(loader);
}

#include "app/start/AppConfig.h"
#include "data/LoadServerAssetsCommand.h"
#include "engine/ui/touch/PointerEvents.h"
#include "net/OnlineTest.h"
#include "net/errors/ErrorDialogPanel.h"
#include "net/transport/WWWWrapper.h"

namespace {
using Result = LoadServerAssetsCommand::Result;

class Loader : public OnlineTest {
 protected:
  const std::string operation = "/media/app.xml", url = server.Http() + operation;
  std::size_t swings = 0;

  Ref<LoadServerAssetsCommand> Load(const std::string& address, const std::string& fallbackUrl = {}) {
    const auto loader = LoadServerAssetsCommand::Create(nullptr);
    loader->AddParsedXml<AppConfig>(
        address, [this](const AppConfig& config) { swings = config.swingTypeDefs.size(); }, fallbackUrl);
    return loader;
  }
  Result ResultOf(const Ref<LoadServerAssetsCommand>& loader) {
    Finish(loader);
    return loader->result;
  }
};
}  // namespace

TEST_F(Loader, TriesAgainUntilAFileIsWhole) {
  for (const char* mishap : {"damage", "short", "drop", "status&value=503"}) {
    swings = 0;
    server.Fault("times=3&operation=" + operation + "&kind=" + mishap);
    EXPECT_EQ(ResultOf(Load(url)), Result::Success) << mishap;
    EXPECT_GT(swings, 0U) << mishap;
  }
}

TEST_F(Loader, TakesTheOtherAddressWhenThereIsNoSuchFile) {
  EXPECT_EQ(ResultOf(Load(server.Http() + "/media/none.xml", url)), Result::Success);
  EXPECT_GT(swings, 0U);
}

TEST_F(Loader, SaysWhatItGaveUp) {
  const auto loader = Load(server.Http() + "/media/none.xml");
  loader->allowErrorDialog = false;
  std::vector<float> progress;
  loader->onProgress.Add(loader, [&](float share) { progress.push_back(share); });
  loader->Add(url, [](const WWWWrapper&) { return std::nullopt; });
  EXPECT_EQ(ResultOf(loader), Result::Failed);
  EXPECT_EQ(CallsOf("/media/none.xml"), 6);
  EXPECT_EQ(progress, std::vector{0.5F});
}

TEST_F(Loader, AsksThePlayerWhenTryingDoesNotHelp) {
  server.Fault("times=6&kind=status&value=503&operation=" + operation);
  const auto loader = Load(url);
  loader->Run();
  RunUntil([&] { return world.Root()->FindInChildren<ErrorDialogPanel>() != nullptr; });
  GameObject* retry = world.Root()->FindByName("Button1");
  PointerEvents::Of(retry)->onClick.Raise(retry);
  EXPECT_EQ(ResultOf(loader), Result::Success);
}

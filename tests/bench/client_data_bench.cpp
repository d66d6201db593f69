#include <benchmark/benchmark.h>

#include "app/start/LoadClientCommand.h"
#include "bench/Figures.h"
#include "bench/NewDevice.h"
#include "bench/Timing.h"
#include "engine/data/XmlFields.h"
#include "engine/web/WebTransfer.h"
#include "net/OnlineTest.h"

namespace {
struct Client final : NewDevice, OnlineTest {
  Client() { UseRealClock(); }
  void TestBody() override {}

  void Load() {
    const auto command = LoadClientCommand::Create(nullptr, nullptr);
    command->Run();
    while (command->Wait().KeepWaiting()) {  // frame after frame without a rest
      WebTransfer::Work();
      world.Step();
    }
    command->Destroy();
  }
  void LoadOtherVersions() {
    for (const char* manifest : {"/media/manifest.xml", "/tablet/manifest.xml"}) {
      server.NextReply(manifest, "<manifest mode='query'><file url='' version='other'/></manifest>");
    }
    Load();
  }
  std::vector<std::string> FetchedFiles() {
    std::vector<std::string> files;
    const XmlDocument log(server.Log());
    for (XmlFields call : XmlFields(log).Children("call")) call.Attribute("operation", files.emplace_back());
    server.Post(server.Http() + "/control/clear", "");
    return files;
  }
  void FetchOnly(const std::vector<std::string>& files) {
    for (const std::string& file : files) {
      const auto transfer = WebTransfer::Get(server.Http() + file);
      while (transfer->KeepWaiting()) WebTransfer::Work();
    }
  }
};
}  // namespace

// If nothing has changed, a start only fetches the two manifests and the shop's three files.
static void DownloadClientData(benchmark::State& state) {
  Client client;
  client.Load();
  const auto files = client.FetchedFiles();
  client.Load();
  state.counters["files"] = double(files.size());
  state.counters[AtMost("files of a repeated start", 5)] = double(client.FetchedFiles().size());
  double bare = 0, whole = 0, repeat = 0;
  for (auto _ : state) {
    Time(bare, [&] { client.FetchOnly(files); });
    client.LoadOtherVersions();
    Time(whole, [&] { client.Load(); });
    Time(repeat, [&] { client.Load(); });
  }
  state.counters["bare transfer, ms"] = bare * 1000;
  state.counters[AtMost("whole/bare transfer", 3)] = whole / bare;
  state.counters["repeated start/bare transfer"] = repeat / bare;
}
BENCHMARK(DownloadClientData)->Iterations(100);

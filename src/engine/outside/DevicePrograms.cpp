/*
 * Implements the swing sensor and launch monitor clients by exchanging lines of text with programs
 * on this machine. A Listener component owns the link, reads it in the world's onTransfers event
 * and hands each Line to its client. SensorProgram acts on a line at once, while MonitorProgram
 * collects lines until Perform. A world must exist before either client is created, because Listen
 * adds its component to the root.
 */
#include "engine/outside/DevicePrograms.h"

#include <cmath>
#include <sstream>

#include "engine/object/World.h"
#include "engine/outside/LaunchMonitorClient.h"
#include "engine/outside/LocalLink.h"
#include "engine/outside/SwingSensorClient.h"

namespace {
// A message and its arguments, such as "BallResult 150 -2600 12 11.5 0.4". Arguments that aren't numbers count as 0.
struct Line {
  std::string word;
  std::vector<std::string> rest;

  explicit Line(const std::string& text) {
    std::istringstream words(text);
    words >> word;
    for (std::string next; words >> next;) rest.push_back(next);
  }
  std::string Text(std::size_t i) const { return i < rest.size() ? rest[i] : ""; }
  // Reads a numeric beginning, so "12mm" gives 12. A missing argument gives 0, and so do "nan" and
  // "1e99", which don't yield finite floats.
  float Number(std::size_t i) const {
    const float number = std::strtof(Text(i).c_str(), nullptr);
    return std::isfinite(number) ? number : 0;
  }
};

// Reads the program's lines at the beginning of each frame, where all transfers arrive.
class Listener final : public Component {
 public:
  static Ref<Listener> Listen(int port, std::function<void(const Line&)> onLine) {
    const Ref<Listener> listener = GameObject::Create("DeviceProgram", World::Now().Root())->Add<Listener>();
    listener->port = port;
    listener->onLine = std::move(onLine);
    World::Now().onTransfers.Add(&*listener, &Listener::Read);
    return listener;
  }
  bool IsThere() const { return link && link->IsOpen(); }
  bool Call() {  // also connects again to a program that was restarted
    // The constructor of LocalLink tries to connect at once, so the result is known on return.
    if (!IsThere()) link = std::make_unique<LocalLink>(port);
    return IsThere();
  }
  void Send(const std::string& line) {
    if (link) link->Send(line);
  }

 private:
  void Read() {
    if (!link) return;
    for (const std::string& line : link->Receive()) onLine(Line(line));
    if (IsThere()) return;
    // Lines received before the link closed have been delivered by now. Clearing the link first
    // limits the report to one and keeps a new link that the handler may open. A link that Call
    // couldn't open is also reported here, at the next Read.
    link = nullptr;
    onLine(Line("Disconnected"));
  }
  int port = 0;
  std::unique_ptr<LocalLink> link;
  std::function<void(const Line&)> onLine;
};

class SensorProgram final : public SwingSensorClient {
 public:
  explicit SensorProgram(int port) : program(Listener::Listen(port, [this](const Line& line) { Read(line); })) {}

  ShotResult GetShotResultData() const override { return shot; }
  BallResult GetBallResultData() const override { return ball; }
  void ConnectDevice() override {
    if (program->Call()) {
      program->Send("ConnectDevice");
    } else {
      onNews.Raise(News::DeviceNotFound, {});
    }
  }
  void DisconnectDevice() override { program->Send("DisconnectDevice"); }
  void TurnOffDevice() override { program->Send("TurnOffDevice"); }
  void StartPlay(const std::string& club, bool isLeftHanded, bool isRealClub) override {
    // For example, StartPlay("Iron7", true, false) sends "StartPlay Iron7 left practice".
    program->Send("StartPlay " + club + (isLeftHanded ? " left" : " right") + (isRealClub ? " real" : " practice"));
  }
  void StopPlay() override { program->Send("StopPlay"); }
  void GetBatteryLevel() override { program->Send("GetBatteryLevel"); }
  void GetDeviceState() override { program->Send("GetDeviceState"); }

 private:
  void Read(const Line& line) {
    if (line.word == "ShotResult") {
      // Results are only stored, without an event, until the getters fetch the latest one. Missing
      // arguments become 0.
      shot = {line.Number(0), line.Number(1), line.Number(2), line.Number(3),
              line.Number(4), line.Number(5), line.Number(6)};
    } else if (line.word == "BallResult") {
      ball = {line.Number(0), line.Number(1), line.Number(2), line.Number(3), line.Number(4)};
    } else if (const auto news = FindEnum<News>(line.word)) {
      onNews.Raise(*news, {.device = line.Text(0), .number = line.Number(0)});
    }
  }

  const Ref<Listener> program;
  ShotResult shot;
  BallResult ball;
};

class MonitorProgram final : public LaunchMonitorClient {
 public:
  explicit MonitorProgram(int port)
      : program(Listener::Listen(port, [this](const Line& line) { lines.push_back(line); })) {}

  bool IsOffered() const override { return true; }
  bool IsReady() const override { return isConnected; }
  bool IsConnected() const override { return isConnected; }
  bool IsDiscovering() const override { return isDiscovering; }
  bool Discover() override {
    // False means that the program couldn't be reached. Otherwise the search counts as running
    // until Perform reads UnitsFound, DiscoverFailed or Disconnected.
    isDiscovering = program->Call();
    program->Send("Discover");
    return isDiscovering;
  }
  bool BoxConnect(const std::string& name) override {
    program->Send("BoxConnect " + name);
    // True says only that the link is still open after sending; whether the device connected is
    // told later by Connected or ConnectFailed.
    return program->IsThere();
  }
  void Send(Command command) override { program->Send(NameOf(command)); }
  void Perform() override {
    // Takes the list over before any handler runs, so the loop doesn't walk the member itself.
    for (const Line& line : std::exchange(lines, {})) Read(line);
  }

 private:
  void Read(const Line& line) {
    // Only the two failure messages use this. A missing or unknown name becomes
    // STSW_ERR_FAIL_UNKNOWN.
    const auto error = FindEnum<Error>(line.Text(0)).value_or(Error::STSW_ERR_FAIL_UNKNOWN);
    if (line.word == "UnitsFound") {
      isDiscovering = false;
      onUnitsFound.Raise(line.rest);
    } else if (line.word == "DiscoverFailed") {
      isDiscovering = false;
      onDiscoverFailed.Raise(error);
    } else if (line.word == "Connected") {
      isConnected = true;
      onConnected.Raise();
    } else if (line.word == "ConnectFailed") {
      onConnectFailed.Raise(error);
    } else if (line.word == "Disconnected") {
      Disconnect();
    } else if (line.word == "Trigger") {
      onTrigger.Raise();
    } else if (line.word == "Shot") {
      onShot.Raise({line.Number(0), line.Number(1), line.Number(2), line.Number(3), line.Number(4), line.Number(5),
                    line.Number(6)});
    }
  }
  void Disconnect() {
    // Handlers of this event still see the old flags, whereas those of onDisconnected see both as
    // false.
    onDisconnectionStarted.Raise();
    isConnected = isDiscovering = false;
    onDisconnected.Raise();
  }

  const Ref<Listener> program;
  std::vector<Line> lines;
  bool isConnected = false, isDiscovering = false;
};
}  // namespace

void DevicePrograms::UseSwingSensor(int port) { SwingSensorClient::SetClient(std::make_shared<SensorProgram>(port)); }
void DevicePrograms::UseLaunchMonitor(int port) {
  LaunchMonitorClient::SetClient(std::make_shared<MonitorProgram>(port));
}

#include "state/devices/PhigolfSwingDevice.h"

#include <map>

#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"
#include "engine/object/GameObject.h"
#include "engine/object/Waits.h"
#include "state/devices/ShotLog.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/options/OptionsLogic.h"
#include "state/options/OptionsTable.h"

static constexpr const char* putter = "PT";

static std::string CodeOfClub(const std::string& label) {
  static const std::map<std::string, std::string> codes{
      {"D", "D1"},  {"1W", "D1"}, {"3W", "W3"}, {"2H", "W3"},       {"3H", "W5"}, {"4H", "W5"}, {"3I", "I3"},
      {"4I", "I4"}, {"5I", "I5"}, {"6I", "I6"}, {"7I", "I7"},       {"8I", "I8"}, {"9I", "I9"}, {"PW", "PW"},
      {"50", "PW"}, {"LW", "AW"}, {"AW", "AW"}, {"52", "AW"},       {"54", "AW"}, {"56", "AW"}, {"SW", "SW"},
      {"58", "SW"}, {"60", "SW"}, {"64", "SW"}, {"PUTTER", putter}, {"P", putter}};
  const auto code = codes.find(ToUpper(label));
  if (code != codes.end()) return code->second;
  DebugUtils::Log("PhigolfSwingDevice: Unknown club identifier " + label + " assuming Sand Wedge (SW)");
  return "SW";
}

Ref<PhigolfSwingDevice> PhigolfSwingDevice::Create(GameObject* parent) {
  return GameObject::Create("PhigolfDevice", parent)->Add<PhigolfSwingDevice>();
}

void PhigolfSwingDevice::Init() {
  auto& sensor = SwingSensorClient::Instance();
  sensor.StartPlugin();
  sensor.onNews.Add(this, &PhigolfSwingDevice::OnNews);
  CommandHook::onCommand->Add(this, &PhigolfSwingDevice::OnCommand);
  SetState(State::INITIALIZED);
}
void PhigolfSwingDevice::Destroyed() {
  if (isDeviceReady()) SwingSensorClient::Instance().TurnOffDevice();
}
void PhigolfSwingDevice::ApplicationPaused(bool isPaused) {
  if (!isPaused && state != State::INITIALIZED) SwingSensorClient::Instance().GetDeviceState();
}

void PhigolfSwingDevice::SetState(State next) {
  if (state == next) return;
  state = next;
  OnStateChanged.Raise();
}

// ---- Commands to the sensor

bool PhigolfSwingDevice::useRealClub() const { return OptionsLogic::Options().phigolfUseRealClub.Get(); }

void PhigolfSwingDevice::SetClub(const std::string& label) {
  if (std::exchange(club, CodeOfClub(label)) == club || armedState != DeviceArmedState::Armed) return;
  Disarm();
  Arm();
}
void PhigolfSwingDevice::Arm() {
  if (isDeviceReady()) {
    SwingSensorClient::Instance().StartPlay(club, deviceHandedness() == DeviceHandedness::Left, useRealClub());
  }
  armedState = DeviceArmedState::Armed;
}
void PhigolfSwingDevice::Disarm() {
  if (isDeviceReady()) SwingSensorClient::Instance().StopPlay();
  armedState = DeviceArmedState::Disarmed;
}
void PhigolfSwingDevice::UpdateDeviceState() {
  if (armedState == DeviceArmedState::Armed) Arm();
}

void PhigolfSwingDevice::Connect() {
  SetState(State::INIT_CONNECT);
  SwingSensorClient::Instance().ConnectDevice();
}
void PhigolfSwingDevice::GetBatteryLevel() { SwingSensorClient::Instance().GetBatteryLevel(); }

// ---- Events from the sensor

void PhigolfSwingDevice::OnNews(News news, const SwingSensorClient::Detail& detail) {
  switch (news) {
    case News::PermissionFailure: return SetState(State::PERMISSION_FAILURE);
    case News::Scanning: return SetState(State::SEARCHING);
    case News::DeviceNotFound: return SetState(State::NOT_FOUND);
    case News::Connecting: return SetState(State::CONNECTING);
    case News::Connected: model = detail.device; return SetState(State::CONNECTED);
    case News::DeviceInfo: return BecomeReady();
    case News::ConnectionVerified: BecomeReady(); return UpdateDeviceState();
    case News::FirmwareAvailable:
      if (MobileConfigRepository::Vars().phigolf.firmwareEnforcement) SetState(State::FIRMWARE_AVAILABLE);
      return;
    case News::FirmwareUpdating:
      if (detail.number <= 0 || state == State::FIRMWARE_COMPLETED) return;
      SetState(State::FIRMWARE_UPDATING);
      percentOfUpdate = int(std::min(detail.number, 100.0F));
      return;
    case News::FirmwareCompleted: return SetState(State::FIRMWARE_COMPLETED);
    case News::FirmwareFailed: return SetState(State::FIRMWARE_FAILED);
    case News::Disconnected: return SetState(State::LOST_CONNECTION);
    case News::Sleep: return SetState(State::SLEEPING);
    case News::WakeUp: return BecomeReady();
    case News::Charging: return SetState(State::CHARGING);
    case News::Battery: battery = detail.number; return OnBatteryUpdate.Raise(battery);
    case News::Ready: isAddressed = true; return OnReadyForShot.Raise();
    case News::ReadyRelease: isAddressed = false; return;
    case News::ButtonClicked: isAddressed = false; return OnButtonClicked.Raise();
    case News::ButtonRotation: return OnButtonRotated.Raise(detail.number);
    case News::ArcSize: return OnBackSwingArc.Raise(detail.number);
    case News::ShotCancel: isAddressed = false; return OnShotCancelled.Raise();
    case News::Shot: return CompleteShot();
    case News::ShotFailed: return FailShot();
    case News::DeviceFound:
    case News::Auth: return;
  }
}

void PhigolfSwingDevice::BecomeReady() {
  isAddressed = false;
  SetState(State::READY_FOR_COMMANDS);
}

// The sensor doesn't report when a swing began, so the times count from the program's start.
void PhigolfSwingDevice::CompleteShot() {
  isAddressed = false;
  const auto& sensor = SwingSensorClient::Instance();
  const auto ball = sensor.GetBallResultData();
  currentShot.speedTime = float(Clock::RealTime()) - currentShot.startTime;
  currentShot.totalSpeedMPH = ball.speedMPH;
  currentShot.vertAngle = ball.verticalLaunchAngle;
  currentShot.horzAngle = ball.horizontalLaunchAngle;
  currentShot.totalTime = float(Clock::RealTime()) - currentShot.startTime;
  currentShot.spinTime = currentShot.totalTime - currentShot.speedTime;
  currentShot.backSpin = club == putter ? 0 : ball.backSpinRPM;
  currentShot.sideSpin = club == putter ? 0 : ball.sideSpinRPM;
  currentShot.swingTempo = sensor.GetShotResultData().swingTempo;
  currentShot.speedConfidence = currentShot.spinConfidence = 1;
  const ShotData shot = currentShot;
  OnSwingEventSuccess.Raise(shot);
  LogShot("PhigolfSwing", "Phigolf", shot,
          {{"deviceClub", club},
           {"handedness", NameOf(deviceHandedness())},
           {"clubType", useRealClub() ? "Real" : "Practice"}});
  ClearShot();
}
void PhigolfSwingDevice::FailShot() {
  isAddressed = false;
  OnSwingEventFailed.Raise("");
  ClearShot();
}

// ---- Console commands that simulate the sensor

void PhigolfSwingDevice::OnCommand(const CommandHook::Words& words) {
  static const std::map<std::string, News> news{{"scanning", News::Scanning},
                                                {"found", News::DeviceFound},
                                                {"notfound", News::DeviceNotFound},
                                                {"deviceinfo", News::DeviceInfo},
                                                {"wakeup", News::WakeUp},
                                                {"sleep", News::Sleep},
                                                {"charging", News::Charging},
                                                {"disconnect", News::Disconnected},
                                                {"permission", News::PermissionFailure},
                                                {"firmware", News::FirmwareAvailable},
                                                {"fwupdate", News::FirmwareUpdating},
                                                {"fwcomplete", News::FirmwareCompleted},
                                                {"fwfail", News::FirmwareFailed},
                                                {"auth", News::Auth}};
  if (words.size() < 2 || words[0] != "phigolf") return;
  if (words.size() == 3 && words[1] == "userid") {
    SwingDeviceLogic::UpdatePhigolfUserId(words[2], false);
    DebugUtils::Log("Phigolf userid set");
  } else if (words.size() == 3 && words[1] == "battery") {
    OnNews(News::Battery, {.number = FromText<float>(words[2]).value_or(0)});
  } else if (words.size() != 2) {
    return;
  } else if (words[1] == "connection") {
    StartRoutine(SimulateConnection());
  } else if (words[1] == "connected") {
    OnNews(News::Connected, {.device = "PHIGOLF2"});
  } else if (words[1] == "battery") {
    OnNews(News::Battery, {.number = 50});
  } else if (const auto found = news.find(words[1]); found != news.end()) {
    OnNews(found->second, {});
  } else {
    DebugUtils::Log("PhigolfCommandHook: Unknown command " + words[1]);
  }
}

Routine PhigolfSwingDevice::SimulateConnection() {
  OnCommand({"phigolf", "scanning"});
  co_await Seconds(1);
  OnCommand({"phigolf", "found"});
  co_await Seconds(1);
  OnCommand({"phigolf", "connected"});
  OnCommand({"phigolf", "battery"});
}

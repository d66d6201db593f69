// Stands in for the sensor on a club.
#include <array>
#include <cmath>
#include <map>

#include "Device.h"

class Sensor final : public Device {
  const char* Help() const override {
    return "The swing sensor. Type\n"
           "  swing [MPH [UP [ASIDE]]]   a swing; degrees aside count to the right\n"
           "  putt FEET                  one that rolls so far\n"
           "  miss | cancel              a swing that isn't measured, or is broken off\n"
           "  press | turn DEGREES       its button, and its dial\n"
           "  lose | off | on            the connection breaks; nobody answers; somebody does again\n"
           "  sleep | wake | charge | battery PERCENT | update\n"
           "  quit";
  }

  void Hear(const Words& said) override {
    const std::string& word = said[0];
    if (word == "ConnectDevice") Connect();
    if (word == "DisconnectDevice" || word == "TurnOffDevice") isConnected = false;
    if (word == "StartPlay" && said.size() > 1) Address(said[1]);
    if (word == "StopPlay") club.clear();
    if (word == "GetBatteryLevel") SendBattery();
    if (word == "GetDeviceState") Tell(isConnected ? state : "Disconnected");
  }
  void Connect() {
    if (isConnected) return Tell("ConnectionVerified");
    Tell("Scanning");
    if (!isOn) return Tell("DeviceNotFound", 2);
    isConnected = true;
    Tell("DeviceFound", 0.6);
    Tell("Connecting", 0.8);
    Tell("Connected PHIGOLF2", 1.4);
    Tell("DeviceInfo", 1.8);
    Tell("ConnectionVerified", 1.9);
  }
  void Address(const std::string& with) {
    if (club != with) Say("The golfer takes the " + with + ".");
    club = with;
    Tell("Ready", 0.8);
  }
  void SendBattery() { Tell("Battery " + std::to_string(battery)); }

  bool Interpret(const Words& typed) override {
    const std::string& word = typed[0];
    static const std::map<std::string, const char*> news{{"miss", "ShotFailed"},     {"cancel", "ShotCancel"},
                                                         {"press", "ButtonClicked"}, {"wake", "WakeUp"},
                                                         {"sleep", "Sleep"},         {"charge", "Charging"}};
    if (const auto plain = news.find(word); plain != news.end()) {
      Tell(plain->second);
      if (word == "sleep" || word == "wake" || word == "charge") state = plain->second;
    } else if (word == "swing") {
      const bool isPutt = club == "PT";
      Swing(Number(typed, 1, isPutt ? 5 : 140), Number(typed, 2, isPutt ? 0 : 14), Number(typed, 3, 0));
    } else if (word == "putt") {
      Swing(std::sqrt(std::max(Number(typed, 1, 10), 0.0) / 0.6), 0, 0);
    } else if (word == "turn") {
      Tell("ButtonRotation " + std::to_string(Number(typed, 1, 20)));
    } else if (word == "lose" || word == "off") {
      isConnected = false;
      isOn = word == "lose";
      HangUp();
    } else if (word == "on") {
      isOn = true;
    } else if (word == "battery") {
      battery = int(Number(typed, 1, 80));
      SendBattery();
    } else if (word == "update") {
      Update();
    } else {
      return false;
    }
    return true;
  }

  void Swing(double speed, double up, double aside) {
    if (!isConnected || club.empty()) return Say("Nobody waits for a swing.");
    for (int part = 1; part <= 10; ++part) Tell("ArcSize " + std::to_string(speed * part / 8), 0.08 * part);
    const auto line = [](const char* word, const std::array<double, 7>& numbers, std::size_t count) {
      std::string text = word;
      for (std::size_t i = 0; i < count; ++i) text += " " + std::to_string(numbers[i]);
      return text;
    };
    Tell(line("ShotResult", {speed / 1.45, speed * 12, aside, up / 3, aside / 2, 3, speed * 1.25}, 7), 1);
    Tell(line("BallResult", {speed, -2700, 0, up, aside}, 5), 1);
    Tell("Shot", 1);
  }
  void Update() {
    Tell("FirmwareAvailable");
    for (int percent = 10; percent < 100; percent += 10) {
      Tell("FirmwareUpdating " + std::to_string(percent), percent / 20.0);
    }
    Tell("FirmwareCompleted", 5);
  }

  bool isOn = true, isConnected = false;
  int battery = 76;
  std::string club;  // empty: not waiting for a swing
  std::string state = "ConnectionVerified";
};

int main(int, char** arguments) { return arguments[1] ? Sensor().Run(arguments[1]) : 1; }

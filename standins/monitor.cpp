// Stands in for the launch monitor beside the ball.
#include <cmath>

#include "Device.h"

class Monitor final : public Device {
  const char* Help() const override {
    return "The launch monitor. Type\n"
           "  swing [MPH [UP [ASIDE]]]   a swing; degrees aside count to the right\n"
           "  putt FEET                  one that rolls so far\n"
           "  miss                       a swing that it sees, but can't measure\n"
           "  lose | off | on            the connection breaks; nobody answers; somebody does again\n"
           "  busy | free                another phone has it; nobody has it any more\n"
           "  quit";
  }

  void Hear(const Words& said) override {
    const std::string& word = said[0];
    if (word == "Discover") Tell(isOn ? "UnitsFound Meadow-7" : "DiscoverFailed STSW_ERR_UNAVAILABLE", 1);
    if (word == "BoxConnect")
      Tell(!isOn ? "ConnectFailed STSW_ERR_UNAVAILABLE" : isTaken ? "ConnectFailed STSW_ERR_BUSY" : "Connected", 1);
    if (word == "Arm" || word == "Disarm") isArmed = word == "Arm";
  }

  bool Interpret(const Words& typed) override {
    const std::string& word = typed[0];
    if (word == "swing")
      Swing(Number(typed, 1, 140), Number(typed, 2, 14), Number(typed, 3, 0), true);
    else if (word == "putt")
      Swing(std::sqrt(std::max(Number(typed, 1, 10), 0.0) / 0.6), 0, 0, true);
    else if (word == "miss")
      Swing(0, 0, 0, false);
    else if (word == "lose" || word == "off")
      Lose(word == "lose");
    else if (word == "on")
      isOn = true;
    else if (word == "busy" || word == "free")
      isTaken = word == "busy";
    else
      return false;
    return true;
  }

  void Swing(double speed, double up, double aside, bool isMeasured) {
    if (!isArmed) return Say("Nobody waits for a swing.");
    const std::string confidence = isMeasured ? " 1 " : " 0 ";
    Tell("Trigger");
    Tell("Shot " + std::to_string(speed / 2.23694) + confidence + std::to_string(up) + " " + std::to_string(aside) +
             (up > 0 ? " 2700 0 1" : " 0 0 1"),
         1);
  }
  void Lose(bool staysOn) {
    isOn = staysOn;
    isArmed = false;
    HangUp();
  }

  bool isOn = true, isArmed = false, isTaken = false;
};

int main(int, char** arguments) { return arguments[1] ? Monitor().Run(arguments[1]) : 1; }

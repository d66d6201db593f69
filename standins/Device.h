#pragma once
#include <map>
#include <string>
#include <vector>

// A program that stands in for a device: it talks to a client through a port of this machine, and does what is typed
// into its terminal.
class Device {
 public:
  using Words = std::vector<std::string>;
  virtual ~Device() = default;

  // Writes the port that it was given to `announcement`, and ends with its input, at "quit", or when the client that
  // was started with it has gone.
  int Run(const char* announcement);

 protected:
  virtual void Hear(const Words& fromClient) = 0;
  virtual bool Obey(const Words& typed) = 0;  // false: not understood
  virtual const char* Help() const = 0;

  void Tell(const std::string& line, double seconds = 0);  // to the client, so much later
  void HangUp();                                           // as if it had gone out of reach
  static void Say(const std::string& text);                // in the terminal
  static double Number(const Words& words, std::size_t i, double otherwise);

 private:
  void Accept(int listener);
  void Read(int from, std::string& unread, bool isTyped);
  void TellWhatIsDue();
  void Send(const std::string& line);

  int client = -1;
  bool isOver = false;
  std::string unreadFromClient, unreadTyped;
  std::multimap<double, std::string> later;  // by its time
};

package test;

// The Java part of a device, as the bridge's test needs it.
public class Device {
    static String last = "";

    static String repeat(String text, int times) {
        last = text.repeat(times);
        return last;
    }

    static long sum(long a, float b, double c, boolean d) {
        return a + (long) b + (long) c + (d ? 1 : 0);
    }

    static String nothing() {
        return null;
    }

    static void fail() {
        throw new IllegalStateException("broken");
    }

    static void load(String library) {
        System.load(library);
    }
}

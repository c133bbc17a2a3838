import com.morvane.qv.pe.PlatformLogic;

// Reports everything from the thread that runs the frames, then from another one.
public class Caller {
    static native void frame();

    static void report() {
        PlatformLogic logic = new PlatformLogic();
        logic.PermissionCheckSuccess();
        logic.PermissionCheckFailed();
        logic.PellorLoginSuccess("\u7389\uD83D\uDE00", "t\u00E9");
        logic.PellorLoginFailed(-7);
    }

    public static void main(String[] libraries) throws InterruptedException {
        for (String library : libraries) System.load(library);
        frame();
        report();
        Thread other = new Thread(Caller::report);
        other.start();
        other.join();
        frame();
    }
}
